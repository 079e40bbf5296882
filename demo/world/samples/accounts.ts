/*
 * Fills the tables with sample accounts as soon as it is loaded. First it adds customers, then it
 * completes the rows of all customers present by then, and last it adds the staff of one
 * association. The order matters: a customer added after the middle step gets no billing data or
 * land size, and the farms have to be there already for their acres to be summed.
 */
import type { Customer, User } from '../../../src/backend/records'
import { DAY, ago } from '../clock'
import { farms } from '../land/farms'
import { customers } from '../people/customers'
import { entitlements } from '../people/entitlements'
import { rights } from '../people/rights'
import { users } from '../people/users'
import { sampleCustomer } from './sampleCustomer'

sampleCustomer({
  _id: 'customer-konkan',
  name: 'Konkan Farm Inputs',
  type: 'DISTRIBUTOR',
  entitlements: ['ENABLE_MANAGE_USER', 'ENABLE_AUDIT'],
})
sampleCustomer({
  _id: 'customer-field-service',
  name: 'Field service west',
  type: 'SUPPORT',
  entitlements: ['ENABLE_MANAGE_USER'],
})
// Names the distributor that is set up above.
sampleCustomer({ _id: 'customer-bhor', name: 'Bhor seed farm', type: 'LONG_PAID', distributor: 'customer-konkan' })
sampleCustomer({
  _id: 'customer-trial',
  name: 'Sinnar trial plots',
  type: 'TRIAL',
  entitlements: entitlements.demo,
  distributor: 'customer-distributor',
  isTestAccount: true,
  credits: 0,
})

/**
 * Dealt out in turn by the customer's position: position 5 gets entry 5 % 4 = 1, the one in
 * Sangli.
 */
const addresses = [
  ['Maharashtra', 'Nashik', 'Niphad', '422303'],
  ['Maharashtra', 'Sangli', 'Tasgaon', '416312'],
  ['Himachal Pradesh', 'Shimla', 'Kotgarh', '172031'],
  ['Maharashtra', 'Pune', 'Baramati', '413102'],
] as const

/**
 * Spread last into the update below, so these values win over the computed ones.
 */
const details: Record<string, Partial<Customer>> = {
  'customer-patil': { isInfluentialCustomer: true, GSTNumber: '27AAPFU0939F1ZV' },
  'customer-godavari': { distributor: 'customer-distributor', isKirvoXCustomer: true, ssl: 1 },
  'customer-greenleaf': { distributor: 'customer-distributor' },
  'customer-krishna': { distributor: 'customer-konkan' },
}

/** Acres of all farms. */
const landOf = (customer: string) =>
  farms.find((farm) => farm.customer === customer).reduce((sum, { size }) => sum + size, 0)

// The position in the table sets the age, the address and the house number, so a customer inserted
// further up shifts those of all after it.
for (const [index, customer] of customers.all().entries()) {
  const [billingState, billingDistrict, town, pincode] = addresses[index % addresses.length]!
  // Only the exact type PAID counts; a LONG_PAID customer gets no billing fields.
  const isPaid = customer.type === 'PAID'
  // Position 0 was created 600 days ago, position 3 600 - 51 = 549 days ago. Land that sums to 0,
  // as without farms, is given as 5.
  customers.update(customer._id, {
    createdOn: ago((600 - index * 17) * DAY),
    ...(customer.type !== 'DEMO' && {
      totalLandSize: landOf(customer._id) || 5,
      primaryCrop: customer.primaryCrop ?? 'Grape',
    }),
    ...(isPaid && {
      billingName: customer.name,
      billingAddress: `${12 + index} Market Road`,
      billingCountry: 'India',
      billingState,
      billingDistrict,
      town,
      pincode,
    }),
    ...details[customer._id],
  })
}

/**
 * Repeats after four people, so positions 0, 4 and 8 are farm managers.
 */
const roles = ['FARM_MANAGER', 'FARM_VIEWER', 'CUSTOMER_ADMIN', 'FARM_VIEWER']
/**
 * The position in this list decides id, username, role and plots, so new names belong at the end.
 */
const names = [
  'Sunil Mane',
  'Vaishali Kadam',
  'Ramesh Bhosale',
  'Anita Thorat',
  'Ganesh Mohite',
  'Sarika Nikam',
  'Dilip Sawant',
  'Meena Gurav',
  'Ashok Lokhande',
  'Jyoti Salunkhe',
  'Prashant Patil-Deshmukh',
]

/** Everybody who works for the largest association. They have no password: nobody signs in as them. */
for (const [index, name] of names.entries()) {
  // Each person sees three plots in a row, two of them shared with the next person: position 0
  // sees 1 to 3, position 1 sees 2 to 4.
  const sees = [1, 2, 3].map((plot) => `plot-krishna-${index + plot}`)
  // Adding 10 keeps the end of the username at two digits. Some rows differ on purpose of variety:
  // positions 0, 4 and 8 have no email, 3 and 9 are not marked as onboarded, and 5 is a super
  // admin. The viewer rights are copied, so that no two users share one array.
  const user: User = {
    _id: `user-krishna-${index + 1}`,
    username: `98220000${String(index + 10)}`,
    countryCode: '+91',
    emails: index % 4 ? [{ address: `${name.toLowerCase().replaceAll(/\W+/g, '.')}@example.com` }] : undefined,
    createdAt: ago((300 - index) * DAY),
    roles: index === 5 ? ['SUPER_ADMIN'] : [...rights.viewer],
    user_role: roles[index % roles.length],
    customer: 'customer-krishna',
    scope: { plot: sees },
    plotEntitlement: { [sees[0]!]: ['DAILY_MAIL'], [sees[1]!]: ['NOTIFICATION_FOR_PLOT', 'DAILY_MAIL', 'ACTION'] },
    profile: { name, lang: 'en', ...(index % 6 !== 3 && { onBoarded: true }) },
  }
  users.insert(user)
}
