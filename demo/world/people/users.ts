import type { User } from '../../../src/backend/records'
import { rights } from './rights'
import { Table } from '../table'

export const users = new Table<User>('users')

export interface SampleUser {
  mobile: string
  password: string
  who: string
}

/** Everybody one can sign in as, in the order in which one would try them. */
export const sampleUsers: SampleUser[] = []

const password = 'farm1234'
const faces: Record<string, string> = {
  9000000001: 'farmer-2',
  9000000002: 'farmer-1',
  9000000003: 'farmer-4',
  9000000004: 'farmer-3',
  9000000031: 'support',
  9000000032: 'agronomist',
}

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000)

function sample(mobile: string, who: string, name: string, customer: string, details: Partial<User> = {}) {
  sampleUsers.push({ mobile, password, who })
  const { profile, ...rest } = details
  return users.insert({
    _id: `user-${mobile}`,
    username: mobile,
    countryCode: '+91',
    emails: [{ address: `${name.toLowerCase().replace(/[^a-z]+/g, '.')}@example.com` }],
    createdAt: daysAgo(400),
    roles: [...rights.grower],
    user_role: 'CUSTOMER_ADMIN',
    customer,
    scope: { plot: [] },
    plotEntitlement: {},
    ...rest,
    profile: {
      name,
      lang: 'en',
      onBoarded: true,
      state: 'Maharashtra',
      region: 'Nashik',
      profession: 'Farmer',
      ...(faces[mobile] && { imageUrl: `/avatars/${faces[mobile]}.png` }),
      ...profile,
    },
  })
}

sample(
  '9000000001',
  'Grower with everything: vineyard, orchard, every kind of device',
  'Asha Patil',
  'customer-patil',
  {
    profile: { land: { value: 14, unit: 'acres' }, crops: 'grapes, oranges' },
  },
)
sample('9000000002', 'Grower on the second crop framework, with irrigation advice', 'Vikram Jadhav', 'customer-jadhav')
sample('9000000003', 'Grower trying the service: plots without devices', 'Meera Kulkarni', 'customer-kulkarni')
sample('9000000004', 'Fruit exporter: three farms, favourites, a shared plot', 'Farhan Sheikh', 'customer-godavari')
sample('9000000005', 'Grower who has no plot yet', 'Sunil Shinde', 'customer-shinde')
sample('9000000006', 'Growers’ association with 12 farms and 50 plots', 'Lata Deshmukh', 'customer-krishna')
sample('9000000007', 'Estate that reads rain in inches', 'Anita D’Souza', 'customer-dsouza', {
  profile: { lang: 'bn' },
})
sample('9000000008', 'Grower on the second-generation dashboard', 'Ganesh Chavan', 'customer-chavan')
sample('9000000009', 'Grower on the first-generation plot list and dashboard', 'Savita More', 'customer-more')
sample('9000000010', 'Somebody who may only look at two plots of Asha Patil', 'Nitin Pawar', 'customer-patil', {
  roles: [...rights.viewer],
  user_role: 'FARM_VIEWER',
})

sample('9000000011', 'Hindi: account two days old, no e-mail address', 'Ramesh Yadav', 'customer-yadav', {
  emails: undefined,
  createdAt: daysAgo(2),
  profile: { lang: 'hi' },
})
sample('9000000012', 'Marathi: one plot', 'Sanjay Gaikwad', 'customer-gaikwad', { profile: { lang: 'mr' } })
sample('9000000013', 'Kannada, from the customer; an influential one', 'Kavitha Gowda', 'customer-gowda', {
  profile: { lang: undefined },
})
sample('9000000014', 'Customer with a logo of its own', 'Imran Khan', 'customer-greenleaf')

sample('9000000021', 'New: stopped after the farm, goes on with the plot', 'Pooja Kale', 'customer-new', {
  createdAt: daysAgo(1),
  profile: {
    onBoarded: undefined,
    onboardingStarted: true,
    onboardingData: {
      lastSavedState: 'farm-form',
      'onboarding-started': { onboardingStarted: true },
      'details-form': {
        name: 'Pooja Kale',
        country: 'India',
        state: 'Maharashtra',
        district: 'Nashik',
        town: 'Niphad',
        pincode: '422303',
        whatsappConsent: true,
      },
      'farm-form': { farmSize: 4, farmName: 'Kale Farm', farmAddress: 'Niphad' },
    },
  },
})
sample('9000000022', 'New, on the second crop framework', 'Arjun Sawant', 'customer-new-v2', {
  createdAt: daysAgo(1),
  profile: { onBoarded: undefined },
})
sample('9000000023', 'New, may only look', 'Rekha Pawar', 'customer-patil', {
  createdAt: daysAgo(1),
  roles: [...rights.viewer],
  user_role: 'FARM_VIEWER',
  profile: { onBoarded: undefined },
})
sample('9000000024', 'New, may skip the farm', 'Dilip Kadam', 'customer-shinde', {
  createdAt: daysAgo(1),
  profile: { onBoarded: undefined, skipOnboardingSteps: 1 },
})

const staff = { distributor: 'customer-support', profile: { profession: 'Staff' } }
sample('9000000031', 'Staff: customers', 'Neha Joshi', 'customer-patil', {
  ...staff,
  roles: [...rights.customerCare],
  user_role: 'SUPPORT_L1',
})
sample('9000000032', 'Staff: crop knowledge and messages', 'Prakash Rao', 'customer-support', {
  ...staff,
  roles: [...rights.knowledge],
  user_role: 'AGRI_RESEARCHER',
})
sample('9000000033', 'Staff: devices', 'Deepak Nair', 'customer-support', {
  ...staff,
  roles: [...rights.devices],
  user_role: 'DEVICE_ADMIN',
})
sample('9000000034', 'Staff: billing', 'Swati Iyer', 'customer-support', {
  roles: [...rights.billing],
  user_role: 'BILLING_ADMIN',
  profile: { profession: 'Staff' },
})
sample('9000000035', 'Distributor', 'Mahesh Shah', 'customer-distributor', {
  distributor: 'customer-distributor',
  roles: [],
  user_role: 'DISTRIBUTOR',
  profile: { profession: 'Distributor' },
})
sample('9000000099', 'Administrator: may do everything', 'Radhika Menon', 'customer-patil', {
  ...staff,
  roles: [...rights.administrator],
  user_role: 'SUPPORT_L2',
})

export const userByMobile = (mobile: string) => users.find((user) => user.username === mobile)[0]
