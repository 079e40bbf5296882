/*
 * Registers a grower on the fullV2 entitlements with one farm of seven plots, each of which varies
 * a single aspect or two: irrigation, soil, device state, place, planting date, being set aside,
 * or being empty.
 */
import { ago, DAY } from '../clock'
import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

// One plot gives its own place, unlike the others, which leave it to the farm. Two have no device
// at all besides the one set aside: the undated tomatoes and the empty field, which has no
// planting either. The pomegranate plot combines a battery of 52, a weak signal and an adviceAge
// of 52, so a change there touches several conditions at once.
sampleCustomer({
  _id: 'customer-jadhav',
  name: 'Jadhav Farms',
  primaryCrop: 'Grape',
  entitlements: entitlements.fullV2,
  people: [
    {
      mobile: '9000000002',
      name: 'Vikram Jadhav',
      who: 'Grower on the second crop framework, with irrigation advice',
      profile: { imageUrl: '/avatars/farmer-1.png' },
    },
  ],
  farms: [
    {
      _id: 'farm-jadhav',
      name: 'Jadhav Vineyard',
      size: 12,
      place: 'nashik',
      plots: [
        {
          _id: 'plot-v2-grape',
          name: 'Well block',
          plotSize: 4,
          planting: { crop: 'GRAPE', variety: 1, gdd: 760, drip: false },
          device: 'GSM_GATEWAY',
          dryFor: 6,
        },
        {
          _id: 'plot-v2-pomegranate',
          name: 'Stony slope',
          planting: { crop: 'POMEGRANATE', gdd: 1000 },
          device: 'GSM_NODE1',
          deviceDetails: { battery: 52, signal: 12 },
          adviceAge: 52,
        },
        {
          _id: 'plot-v2-soil',
          name: 'Lower vineyard',
          soil: 'SANDY_CLAY_LOAM',
          planting: { crop: 'GRAPE', variety: 2, gdd: 1120 },
          device: 'GSM_NODE4',
        },
        {
          _id: 'plot-v2-apple',
          name: 'Kotgarh orchard',
          place: 'kotgarh',
          planting: { crop: 'APPLE', gdd: 40 },
          device: 'GSM_GATEWAY',
          deviceDetails: { battery: 69 },
        },
        { _id: 'plot-v2-tomato', name: 'Tomatoes', planting: { crop: 'TOMATO', gdd: 300, undated: true } },
        {
          _id: 'plot-v2-aside',
          name: 'Terrace at rest',
          plotSize: 1,
          isActive: false,
          deactivatedOn: ago(12 * DAY),
          planting: { crop: 'GRAPE', gdd: 500 },
        },
        { _id: 'plot-v2-empty', name: 'New field', plotSize: 1.5 },
      ],
    },
  ],
})
