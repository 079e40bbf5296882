/*
 * Generates 50 plots by arithmetic on their index and deals them out to 12 farms, one for each
 * village, then registers them all as one customer. The values are the same on every run, so ids
 * such as plot-krishna-1 can be relied on by other samples.
 */
import type { DeviceTypeCode } from '../../../src/backend/records'
import { sampleCustomer, type PlotSample } from './sampleCustomer'

const villages = [
  'Nandgaon',
  'Wadgaon',
  'Kavathe Mahankal',
  'Miraj East',
  'Palus',
  'Vita',
  'Jath',
  'Atpadi',
  'Shirala',
  'Islampur',
  'Khanapur',
  'Walwa',
]
const growers = ['Mane', 'Salunkhe', 'Kadam', 'Bhosale', 'Thorat', 'Mohite', 'Nikam', 'Sawant', 'Gurav', 'Lokhande']
const plantings = ['GRAPE', 'POMEGRANATE', 'BANANA', 'TOMATO', 'ONION', 'CHILLI', 'GRAPE']
/**
 * The gap in the list leaves every fifth plot without a device.
 */
const kinds: (DeviceTypeCode | undefined)[] = ['GSM_GATEWAY', 'GSM_NODE1', 'GSM_NODE4', undefined, 'GSM_NODE1']

/**
 * Keys are indexes from 0, so 3 is plot-krishna-4. An undefined value here removes what the
 * formula gave.
 */
const special: Record<number, Partial<PlotSample>> = {
  3: { latitude: undefined, longnitude: undefined, device: undefined },
  6: { isActive: false, device: undefined },
  7: { masterPlotId: 'plot-krishna-1', device: undefined },
  9: { planting: undefined },
}

/**
 * Index 12 gives plot-krishna-13: third grower with the number 2, 3.5 in size, CHILLI, a gdd of
 * 394, no drip, battery 34 and signal 22. The special cases are spread last so that they win.
 */
const plots = Array.from({ length: 50 }, (_, index): PlotSample => ({
  _id: `plot-krishna-${index + 1}`,
  name: `${growers[index % 10]} ${Math.floor(index / 10) + 1}`,
  plotSize: 1 + (index % 7) / 2,
  planting: { crop: plantings[index % plantings.length]!, gdd: 150 + ((index * 137) % 1400), drip: index % 4 > 0 },
  dryFor: index % 6 === 2 ? 8 : 0,
  device: kinds[index % kinds.length],
  deviceDetails: { battery: 100 - ((index * 13) % 90), signal: 8 + ((index * 5) % 23) },
  ...special[index],
}))

/** 11 plots on the first farm, none on the last. */
const farmOf = (index: number) => (index < 11 ? 0 : 1 + (index % 10))

// Indexes 11 to 49 fall on farms 1 to 10 by their last digit, so farm 11 stays empty.
sampleCustomer({
  _id: 'customer-krishna',
  name: 'Krishna Valley Growers',
  category: 'IB_CUSTOMER',
  credits: 41000,
  people: [{ mobile: '9000000006', name: 'Lata Deshmukh', who: 'Growers’ association with 12 farms and 50 plots' }],
  farms: villages.map((village, farm) => ({
    _id: `farm-krishna-${farm + 1}`,
    name: `${village} group`,
    city: village,
    size: 12 + farm,
    place: 'sangli',
    plots: plots.filter((_, index) => farmOf(index) === farm),
  })),
})
