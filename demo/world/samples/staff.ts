/*
 * Adds the support organisation with its staff, and a distributor with one user. Staff members
 * differ mainly in roles and user_role, which replace the grower's defaults in sampleCustomer.
 * Neither customer has farms, so state and region come from the fallback place.
 */
import { entitlements } from '../people/entitlements'
import { rights } from '../people/rights'
import { sampleCustomer } from './sampleCustomer'

/**
 * Spread first into a staff entry, so that the entry's own fields win. An entry with its own
 * profile replaces this one whole, which is why such entries spread `support.profile` again to
 * keep the profession; without it they would become 'Farmer' by default.
 */
const support = { distributor: 'customer-support', profile: { profession: 'Staff' } }

// Two of these people name 'customer-patil' as their customer. That wins over 'customer-support',
// so their user rows belong to that customer although they are listed here. The billing entry
// leaves out `support` and so has no distributor, and repeats the profession itself.
sampleCustomer({
  _id: 'customer-support',
  name: 'Farm support',
  type: 'SUPPORT',
  entitlements: entitlements.all,
  people: [
    {
      ...support,
      mobile: '9000000031',
      name: 'Neha Joshi',
      who: 'Staff: customers',
      customer: 'customer-patil',
      roles: [...rights.customerCare],
      user_role: 'SUPPORT_L1',
      profile: { ...support.profile, imageUrl: '/avatars/support.png' },
    },
    {
      ...support,
      mobile: '9000000032',
      name: 'Prakash Rao',
      who: 'Staff: crop knowledge and messages',
      roles: [...rights.knowledge],
      user_role: 'AGRI_RESEARCHER',
      profile: { ...support.profile, imageUrl: '/avatars/agronomist.png' },
    },
    {
      ...support,
      mobile: '9000000033',
      name: 'Deepak Nair',
      who: 'Staff: devices',
      roles: [...rights.devices],
      user_role: 'DEVICE_ADMIN',
    },
    {
      ...support,
      mobile: '9000000036',
      name: 'Farah Khan',
      who: 'Staff: looks at crop knowledge and messages',
      roles: [
        'VIEW_INFORMATION_MANAGEMENT',
        'VIEW_CROP_V2_INFO_MGMT',
        'VIEW_PUSH_NOTIFICATIONS_IM',
        'VIEW_FEATURE_ALERT_IM',
        'VIEW_TOOLTIP_DETAILS_IM',
      ],
      user_role: 'AGRI_RESEARCHER',
    },
    {
      ...support,
      mobile: '9000000037',
      name: 'Arjun Pillai',
      who: 'Staff: looks at the first crop framework alone',
      roles: ['VIEW_INFORMATION_MANAGEMENT'],
      user_role: 'AGRI_RESEARCHER',
    },
    {
      mobile: '9000000034',
      name: 'Swati Iyer',
      who: 'Staff: billing',
      roles: [...rights.billing],
      user_role: 'BILLING_ADMIN',
      profile: { profession: 'Staff' },
    },
    {
      ...support,
      mobile: '9000000099',
      name: 'Radhika Menon',
      who: 'Administrator: may do everything',
      customer: 'customer-patil',
      roles: [...rights.administrator],
      user_role: 'SUPPORT_L2',
    },
  ],
})

// The user's distributor is the very customer they belong to.
sampleCustomer({
  _id: 'customer-distributor',
  name: 'Deccan Agri Supplies',
  type: 'DISTRIBUTOR',
  // One who finds no help section.
  entitlements: [...entitlements.basic.filter((name) => name !== 'ENABLE_HELP_SECTION'), 'ENABLE_MANAGE_USER'],
  people: [
    {
      mobile: '9000000035',
      name: 'Mahesh Shah',
      who: 'Distributor',
      distributor: 'customer-distributor',
      roles: [...rights.distributor],
      user_role: 'DISTRIBUTOR',
      profile: { profession: 'Distributor' },
    },
  ],
})
