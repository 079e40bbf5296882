/*
 * Adds one sample customer on loading, with a grower, a farm and a single guava plot that has a
 * device.
 */
import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

// The shared entitlements are spread into a new array, so the extra one stays with this customer.
sampleCustomer({
  _id: 'customer-deshpande',
  name: 'Deshpande Natural Farm',
  entitlements: [...entitlements.fullV2, 'ENABLE_ADVISORY_WITHOUT_MOLECULE'],
  people: [
    {
      mobile: '9000000015',
      name: 'Sudha Deshpande',
      who: 'Grower on the second crop framework who wants no chemicals named',
    },
  ],
  farms: [
    {
      _id: 'farm-deshpande',
      name: 'Deshpande Natural Farm',
      size: 3,
      place: 'nashik',
      plots: [
        {
          _id: 'plot-deshpande',
          name: 'Guavas at the pond',
          planting: { crop: 'GUAVA', gdd: 1500 },
          device: 'GSM_GATEWAY',
        },
      ],
    },
  ],
})
