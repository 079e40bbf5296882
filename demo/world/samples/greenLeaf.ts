/*
 * Registers a customer with its own logo, which needs three things together: the extra
 * entitlement, the image in the co-branding data, and the extra role of the user. The spreads add
 * to the shared lists without changing them.
 */
import { entitlements } from '../people/entitlements'
import { rights } from '../people/rights'
import { sampleCustomer } from './sampleCustomer'

sampleCustomer({
  _id: 'customer-greenleaf',
  name: 'Green Leaf Traders',
  lang: 'hi',
  entitlements: [...entitlements.full, 'ENABLE_WHITELABELLING'],
  coBrandingData: { imageUrl: '/avatars/green-leaf.png' },
  people: [
    {
      mobile: '9000000014',
      name: 'Imran Khan',
      who: 'Customer with a logo of its own',
      roles: [...rights.grower, 'MANAGE_CO_BRANDING'],
    },
  ],
  farms: [
    {
      _id: 'farm-greenleaf',
      name: 'Green Leaf Trial Farm',
      size: 8,
      place: 'baramati',
      plots: [
        {
          _id: 'plot-greenleaf',
          name: 'Trial rows',
          planting: { crop: 'CHILLI', variety: 1, gdd: 820 },
          device: 'GSM_NODE1',
        },
      ],
    },
  ],
})
