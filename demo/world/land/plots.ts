import type { DeviceTypeCode, DripDetails, PlotRecord, User } from '../../../src/backend/records'
import { DAY, ago } from '../clock'
import { cropKind, crops } from '../crops/crops'
import { addDevice, silences, type DeviceRow } from '../devices/devices'
import { associationFarms, farms } from './farms'
import { places, type PlaceName } from './places'
import { soilOf } from './soils'
import { Table } from '../table'
import { users } from '../people/users'
import { whenGddBegan } from '../weather/weather'

/** What is stored of a plot. Its crop and devices lie in tables of their own; `plotRecord` puts them together. */
export interface PlotRow {
  _id: string
  name: string
  farmId: string
  customer: string
  place: PlaceName
  plotSize: number
  isActive: boolean
  cultivationType: NonNullable<PlotRecord['cultivationType']>
  soil?: NonNullable<PlotRecord['soil']>
  /** None until somebody says where the plot lies. */
  latitude?: number
  longnitude?: number
  sensorId: string
  activeCropId?: string
  gdd?: PlotRecord['gdd']
  KC?: { value: number | string }
  dripDetails?: DripDetails
  dripTime?: number
  masterPlotId?: string
  forecast: { primary?: string }
  properties: { forcastedRainFallThreshould?: number }
  /** Inches below ground of the two soil sensors. */
  sensorDepth?: { primary: number; secondary: number }
  /** Ids of users of other customers who may look at it. */
  sharedWith: string[]
  /** Ids of users who keep it among their favourites. */
  favouriteOf: string[]
  /** Tension (cb) at which its ground is dry, whatever anybody enters as its soil. */
  dryPoint: number
  /** Corners of the outline that somebody drew, as latitude and longitude. */
  boundary?: [number, number][]
  /** Disease and pest models that somebody chose. */
  riskModels?: string[]
  /** Days for which nobody has irrigated. */
  dryFor: number
  /** Hours since the irrigation advice was last worked out. */
  adviceAge: number
}

export const plots = new Table<PlotRow>('plots')

/** Whether the user sees every plot of the customer: its administrators do, and staff who stepped into it. */
export const isFullMember = (user: User, customer: string) =>
  user.customer === customer && !['FARM_VIEWER', 'FARM_MANAGER'].includes(user.user_role ?? '')

interface Planting {
  crop: string
  variety?: number
  season?: number
  /** Degree days that it has by now. */
  gdd?: number
  daysAgo?: number
  drip?: boolean
  /** Nobody has said yet when its season began. */
  undated?: boolean
}

interface PlotSample extends Partial<PlotRow> {
  planting?: Planting
  device?: DeviceTypeCode
  deviceDetails?: Partial<DeviceRow>
}

const dripLines: DripDetails = {
  emitterSpacing: 1.2,
  lateralSpacing: 2.5,
  emitterCount: 3,
  efficiency: 90,
  flowRate: 4,
}

export function addPlot(_id: string, farmId: string, place: PlaceName, name: string, sample: PlotSample = {}) {
  const { planting, device, deviceDetails, ...details } = sample
  const { customer } = farms.get(farmId)!
  const { identifier, soil, dryAt } = soilOf(details.soil?.identifier ?? 'KIRVO_SOIL_SANDY_LOAM')
  const plot = plots.insert({
    _id,
    name,
    farmId,
    customer,
    place,
    plotSize: 2,
    isActive: true,
    cultivationType: 'OPEN_CULTIVATION',
    latitude: places[place].latitude,
    longnitude: places[place].longnitude,
    sensorId: `telemetry-${_id}`,
    forecast: { primary: 'DEFAULT' },
    properties: { forcastedRainFallThreshould: 5 },
    sharedWith: [],
    favouriteOf: [],
    dryPoint: dryAt,
    dryFor: 0,
    adviceAge: 1,
    ...details,
    soil: { identifier, type: soil },
  })
  if (planting) plantSample(plot, planting)
  if (device) {
    addDevice(device, { customer, plotId: _id, ...deviceDetails })
    plot.sensorDepth = { primary: 8, secondary: 16 }
  }
  for (const user of users.find((user) => isFullMember(user, customer))) user.scope!.plot!.push(_id)
  return plot
}

function plantSample(plot: PlotRow, { crop, variety = 0, season = 0, gdd, daysAgo, drip, undated }: Planting) {
  const kind = cropKind(`KIRVO_CROP_${crop}`)!
  const chosen = kind.varieties[variety]!
  const chosenSeason = kind.seasons[season]
  const age = chosenSeason?.ages.at(1) ?? chosenSeason?.ages[0]
  const began = gdd === undefined ? ago((daysAgo ?? 60) * DAY) : whenGddBegan(plot.place, kind.baseTemperature, gdd)
  const cycle = crops.insert({
    _id: `crop-of-${plot._id}`,
    plotId: plot._id,
    customer: plot.customer,
    createdOn: began,
    ...(!undated && { transplantedOn: began }),
    crop: {
      cropIdentifier: kind.identifier,
      cropName: kind.crop,
      varietyIdentifier: chosen.identifier,
      varietyName: chosen.variety,
      season: chosenSeason && { id: chosenSeason._id, name: chosenSeason.name },
      age: age && { id: age._id, name: age.range ? `${age.range.min} to ${age.range.max} years` : '' },
    },
  })
  plot.activeCropId = cycle._id
  if (!undated) plot.gdd = { baseTemperature: kind.baseTemperature, optimalGDD: kind.optimalGDD }
  if (drip ?? true) plot.dripDetails = { ...dripLines }
}

const soil = (name: string) => ({ identifier: `KIRVO_SOIL_${name}` })

addPlot('plot-thompson', 'farm-sahyadri', 'nashik', 'Thompson by the old well, north of the road to Pimpalgaon', {
  plotSize: 3.5,
  planting: { crop: 'GRAPE', variety: 1, gdd: 760 },
  device: 'GSM_GATEWAY',
  deviceDetails: { battery: 100, signal: 22 },
  KC: { value: 0.8 },
  dryFor: 3,
  riskModels: [
    'GRAPE_DOWNY_MILDEW',
    'GRAPE_POWDERY_MILDEW',
    'GRAPE_ANTHRACNOSE',
    'PEST_GRAPE_THRIPS',
    'PEST_GRAPE_MEALYBUG',
    'POMEGRANATE_BACTERIAL_BLIGHT',
    'TOMATO_LATE_BLIGHT',
  ],
  sharedWith: ['user-9000000004'],
})
addPlot('plot-sonaka', 'farm-sahyadri', 'nashik', 'Sonaka terrace', {
  soil: soil('SILT_LOAM'),
  planting: { crop: 'GRAPE', variety: 2, gdd: 488, drip: false },
  device: 'GSM_NODE1',
  deviceDetails: { silentFor: silences.hours, battery: 45, signal: 12 },
  dryFor: 5,
})
addPlot('plot-bhagwa', 'farm-sahyadri', 'nashik', 'Bhagwa slope', {
  planting: { crop: 'POMEGRANATE', gdd: 1235 },
  device: 'GSM_NODE4',
  deviceDetails: { battery: 64, signal: 31 },
  dryFor: 6,
})
addPlot('plot-river', 'farm-sahyadri', 'nashik', 'River side', {
  soil: soil('HEAVY_CLAY'),
  planting: { crop: 'GRAPE', variety: 1, gdd: 1290 },
  device: 'GSM_NODE4',
  deviceDetails: { silentFor: silences.day, battery: 8, signal: 5, version: 1 },
})
addPlot('plot-seven', 'farm-sahyadri', 'nashik', 'Plot <b>7</b> $&', {
  plotSize: 2.5,
  planting: { crop: 'TOMATO', gdd: 640, drip: false, undated: true },
})
addPlot('plot-fallow', 'farm-sahyadri', 'nashik', 'Fallow corner', {
  plotSize: 1,
  device: 'GSM_NODE1',
  deviceDetails: { silentFor: silences.days, battery: 0, signal: 1 },
  dryFor: 12,
})
addPlot('plot-apple', 'farm-orchard', 'kotgarh', 'Apple terraces', {
  soil: soil('SILT_LOAM'),
  plotSize: 5,
  planting: { crop: 'APPLE', gdd: 40 },
  device: 'GSM_GATEWAY',
  deviceDetails: { battery: 76, signal: 12 },
})
addPlot('plot-onion', 'farm-orchard', 'nashik', 'Onions behind the shed', {
  planting: { crop: 'ONION', gdd: 1790 },
  device: 'GSM_NODE4',
  deviceDetails: { silentFor: undefined, battery: undefined, signal: undefined },
})
addPlot('plot-peppers', 'farm-orchard', 'nashik', 'Pepper house', {
  plotSize: 0.5,
  cultivationType: 'PROTECTED_CULTIVATION',
  planting: { crop: 'CAPSICUM', daysAgo: 425 },
  device: 'GSM_POLYHOUSE',
  deviceDetails: { battery: 91, signal: 99 },
})

addPlot('plot-v2-grape', 'farm-jadhav', 'nashik', 'Well block', {
  plotSize: 4,
  planting: { crop: 'GRAPE', variety: 1, gdd: 760, drip: false },
  device: 'GSM_GATEWAY',
  dryFor: 6,
})
addPlot('plot-v2-pomegranate', 'farm-jadhav', 'nashik', 'Stony slope', {
  planting: { crop: 'POMEGRANATE', gdd: 1000 },
  device: 'GSM_NODE1',
  deviceDetails: { battery: 52, signal: 12 },
  adviceAge: 52,
})
addPlot('plot-v2-soil', 'farm-jadhav', 'nashik', 'Lower vineyard', {
  soil: soil('SANDY_CLAY_LOAM'),
  planting: { crop: 'GRAPE', variety: 2, gdd: 1120 },
  device: 'GSM_NODE4',
})
addPlot('plot-v2-apple', 'farm-jadhav', 'kotgarh', 'Kotgarh orchard', {
  planting: { crop: 'APPLE', gdd: 40 },
  device: 'GSM_GATEWAY',
  deviceDetails: { battery: 69 },
})
addPlot('plot-v2-tomato', 'farm-jadhav', 'nashik', 'Tomatoes', {
  planting: { crop: 'TOMATO', gdd: 300, undated: true },
})
addPlot('plot-v2-empty', 'farm-jadhav', 'nashik', 'New field', { plotSize: 1.5 })

addPlot('plot-demo-tomato', 'farm-kulkarni', 'baramati', 'Kitchen garden', { planting: { crop: 'TOMATO', gdd: 700 } })
addPlot('plot-demo-onion', 'farm-kulkarni', 'baramati', 'Onion field', { planting: { crop: 'ONION', gdd: 900 } })

addPlot('plot-north-1', 'farm-north', 'nashik', 'Export block A', {
  plotSize: 12,
  planting: { crop: 'GRAPE', variety: 1, gdd: 900 },
  device: 'GSM_GATEWAY',
  favouriteOf: ['user-9000000004'],
  sharedWith: ['user-9000000001'],
})
addPlot('plot-north-2', 'farm-north', 'nashik', 'Export block B', {
  plotSize: 10,
  planting: { crop: 'GRAPE', variety: 2, gdd: 620 },
  device: 'GSM_NODE1',
  dryFor: 7,
})
addPlot('plot-south-1', 'farm-south', 'sangli', 'Tasgaon pomegranates', {
  plotSize: 15,
  planting: { crop: 'POMEGRANATE', gdd: 1900 },
  device: 'GSM_GATEWAY',
})
addPlot('plot-south-2', 'farm-south', 'sangli', 'Bananas at the canal', {
  plotSize: 9,
  planting: { crop: 'BANANA', gdd: 2600 },
  device: 'GSM_NODE4',
  deviceDetails: { silentFor: silences.hours },
})

addPlot('plot-mango', 'farm-laterite', 'ratnagiri', 'Alphonso hill', {
  plotSize: 14,
  soil: soil('SANDY'),
  planting: { crop: 'MANGO', gdd: 1100 },
  device: 'GSM_GATEWAY',
})
addPlot('plot-chavan', 'farm-chavan', 'baramati', 'Grapes at the house', {
  planting: { crop: 'GRAPE', variety: 1, gdd: 560 },
  device: 'GSM_GATEWAY',
})
addPlot('plot-chavan-2', 'farm-chavan', 'baramati', 'Guava rows', {
  planting: { crop: 'GUAVA', gdd: 1300 },
  device: 'GSM_NODE4',
})
addPlot('plot-more', 'farm-more', 'sangli', 'Old vineyard', {
  planting: { crop: 'GRAPE', variety: 1, gdd: 980 },
  device: 'GSM_GATEWAY',
})
addPlot('plot-more-2', 'farm-more', 'sangli', 'Chillies', { planting: { crop: 'CHILLI', gdd: 500 } })
addPlot('plot-yadav', 'farm-yadav', 'nashik', 'अंगूर का खेत', {
  planting: { crop: 'GRAPE', variety: 1, gdd: 700 },
  device: 'GSM_GATEWAY',
})
addPlot('plot-gaikwad', 'farm-gaikwad', 'baramati', 'विहिरीजवळचे डाळिंब', {
  planting: { crop: 'POMEGRANATE', gdd: 1500 },
  device: 'GSM_GATEWAY',
  dryFor: 6,
})
addPlot('plot-gowda', 'farm-gowda', 'sangli', 'Model plot', {
  planting: { crop: 'BANANA', gdd: 3100 },
  device: 'GSM_GATEWAY',
})
addPlot('plot-greenleaf', 'farm-greenleaf', 'baramati', 'Trial rows', {
  planting: { crop: 'CHILLI', variety: 1, gdd: 820 },
  device: 'GSM_NODE1',
})

addAssociationPlots()

/** 50 plots on 12 farms: 11 on the first, none on the last. */
function addAssociationPlots() {
  const growers = ['Mane', 'Salunkhe', 'Kadam', 'Bhosale', 'Thorat', 'Mohite', 'Nikam', 'Sawant', 'Gurav', 'Lokhande']
  const plantings = ['GRAPE', 'POMEGRANATE', 'BANANA', 'TOMATO', 'ONION', 'CHILLI', 'GRAPE']
  const kinds: (DeviceTypeCode | undefined)[] = ['GSM_GATEWAY', 'GSM_NODE1', 'GSM_NODE4', undefined, 'GSM_NODE1']
  for (let index = 0; index < 50; index++) {
    const farm = associationFarms[index < 11 ? 0 : 1 + (index % 10)]!
    const special: PlotSample =
      index === 3
        ? { latitude: undefined, longnitude: undefined, device: undefined }
        : index === 6
          ? { isActive: false }
          : index === 7
            ? { masterPlotId: 'plot-krishna-1' }
            : { device: kinds[index % kinds.length] }
    addPlot(`plot-krishna-${index + 1}`, farm._id, 'sangli', `${growers[index % 10]} ${Math.floor(index / 10) + 1}`, {
      plotSize: 1 + (index % 7) / 2,
      planting:
        index === 9
          ? undefined
          : { crop: plantings[index % plantings.length]!, gdd: 150 + ((index * 137) % 1400), drip: index % 4 > 0 },
      dryFor: index % 6 === 2 ? 8 : 0,
      deviceDetails: { battery: 100 - ((index * 13) % 90), signal: 8 + ((index * 5) % 23) },
      ...special,
    })
  }
}

for (const user of users.find((user) => user.user_role === 'FARM_VIEWER'))
  user.scope!.plot = ['plot-thompson', 'plot-apple']
for (const plot of plots.all()) for (const id of plot.sharedWith) users.get(id)?.scope?.plot?.push(plot._id)
