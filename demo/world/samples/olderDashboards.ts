import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

sampleCustomer({
  _id: 'customer-chavan',
  name: 'Chavan Farm',
  credits: 200,
  entitlements: entitlements.secondDashboard,
  people: [{ mobile: '9000000008', name: 'Ganesh Chavan', who: 'Grower on the second-generation dashboard' }],
  farms: [
    {
      _id: 'farm-chavan',
      name: 'Chavan Farm',
      size: 7,
      place: 'baramati',
      plots: [
        {
          _id: 'plot-chavan',
          name: 'Grapes at the house',
          planting: { crop: 'GRAPE', variety: 1, gdd: 560 },
          device: 'GSM_GATEWAY',
        },
        {
          _id: 'plot-chavan-2',
          name: 'Guava rows',
          planting: { crop: 'GUAVA', gdd: 1300 },
          device: 'GSM_NODE4',
        },
      ],
    },
  ],
})

sampleCustomer({
  _id: 'customer-more',
  name: 'More Farm',
  entitlements: entitlements.firstDashboard,
  people: [
    { mobile: '9000000009', name: 'Savita More', who: 'Grower on the first-generation plot list and dashboard' },
  ],
  farms: [
    {
      _id: 'farm-more',
      name: 'More Farm',
      size: 6,
      place: 'sangli',
      plots: [
        {
          _id: 'plot-more',
          name: 'Old vineyard',
          planting: { crop: 'GRAPE', variety: 1, gdd: 980 },
          device: 'GSM_GATEWAY',
        },
        { _id: 'plot-more-2', name: 'Chillies', planting: { crop: 'CHILLI', gdd: 500 } },
      ],
    },
  ],
})
