/*
 * Registers a large enterprise customer with three farms in different places, two of them planted
 * and one without plots. The plots differ in crop, device and condition, so that lists and
 * favourites have something to sort and mark.
 */
import { silences } from '../devices/devices'
import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

// The first plot is a favourite of this customer's own user and is shared with a user of another
// customer, so both ids must match existing users. The second has been dry for 7, and the banana
// plot takes its silence from the shared silences, so it follows when those are changed.
sampleCustomer({
  _id: 'customer-godavari',
  name: 'Godavari Fruit Exports',
  category: 'IB_CUSTOMER',
  billingPlan: 'ENTERPRISE',
  credits: 96000,
  entitlements: entitlements.enterprise,
  people: [
    {
      mobile: '9000000004',
      name: 'Farhan Sheikh',
      who: 'Fruit exporter: three farms, favourites, a shared plot',
      profile: { imageUrl: '/avatars/farmer-3.png' },
    },
  ],
  farms: [
    {
      _id: 'farm-north',
      name: 'Godavari North',
      size: 60,
      place: 'nashik',
      plots: [
        {
          _id: 'plot-north-1',
          name: 'Export block A',
          plotSize: 12,
          planting: { crop: 'GRAPE', variety: 1, gdd: 900 },
          device: 'GSM_GATEWAY',
          favouriteOf: ['user-9000000004'],
          sharedWith: ['user-9000000001'],
        },
        {
          _id: 'plot-north-2',
          name: 'Export block B',
          plotSize: 10,
          planting: { crop: 'GRAPE', variety: 2, gdd: 620 },
          device: 'GSM_NODE1',
          dryFor: 7,
        },
      ],
    },
    {
      _id: 'farm-south',
      name: 'Godavari South',
      size: 45,
      place: 'sangli',
      plots: [
        {
          _id: 'plot-south-1',
          name: 'Tasgaon pomegranates',
          plotSize: 15,
          planting: { crop: 'POMEGRANATE', gdd: 1900 },
          device: 'GSM_GATEWAY',
        },
        {
          _id: 'plot-south-2',
          name: 'Bananas at the canal',
          plotSize: 9,
          planting: { crop: 'BANANA', gdd: 2600 },
          device: 'GSM_NODE4',
          deviceDetails: { silentFor: silences.hours },
        },
      ],
    },
    { _id: 'farm-new-land', name: 'New land at Baramati', size: 30, place: 'baramati' },
  ],
})
