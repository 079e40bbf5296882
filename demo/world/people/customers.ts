import type { Customer, User } from '../../../src/backend/records'
import { entitlements } from './entitlements'
import { Table } from '../table'

export const customers = new Table<Customer>('customer')

const customer = (_id: string, name: string, details: Partial<Customer>) =>
  customers.insert({
    _id,
    name,
    type: 'PAID',
    category: 'RETAIL_CUSTOMER',
    entitlements: entitlements.full,
    lang: 'en',
    timezone: 'Asia/Kolkata',
    billingPlan: 'STANDARD',
    credits: 2400,
    internationalization: { currencyType: 'INR', measurementStandard: 'SI', rainfallMeasurementUnit: 'MM' },
    ...details,
  })

customer('customer-patil', 'Patil Vineyards', { primaryCrop: 'KIRVO_CROP_GRAPE' })
customer('customer-jadhav', 'Jadhav Farms', { primaryCrop: 'KIRVO_CROP_GRAPE', entitlements: entitlements.fullV2 })
customer('customer-kulkarni', 'Meera Kulkarni', { type: 'DEMO', credits: 0, entitlements: entitlements.demo })
customer('customer-godavari', 'Godavari Fruit Exports', {
  category: 'IB_CUSTOMER',
  billingPlan: 'ENTERPRISE',
  credits: 96000,
  entitlements: entitlements.enterprise,
})
customer('customer-shinde', 'Shinde Brothers', { credits: 500 })
customer('customer-krishna', 'Krishna Valley Growers', { category: 'IB_CUSTOMER', credits: 41000 })
customer('customer-dsouza', 'Laterite Hill Estate', {
  internationalization: { currencyType: 'USD', measurementStandard: 'USU', rainfallMeasurementUnit: 'INCHES' },
})
customer('customer-chavan', 'Chavan Farm', { entitlements: entitlements.secondDashboard })
customer('customer-more', 'More Farm', { entitlements: entitlements.firstDashboard })
customer('customer-yadav', 'Yadav Farm', { lang: 'hi', entitlements: entitlements.basic })
customer('customer-gaikwad', 'Gaikwad Farm', { lang: 'mr' })
customer('customer-gowda', 'Gowda Model Farm', { lang: 'kn', isInfluentialCustomer: true })
customer('customer-greenleaf', 'Green Leaf Traders', {
  lang: 'hi',
  entitlements: [...entitlements.full, 'ENABLE_WHITELABELLING'],
  coBrandingData: { imageUrl: '/avatars/green-leaf.png' },
})
customer('customer-new', 'New growers', { type: 'DEMO', credits: 0 })
customer('customer-new-v2', 'New growers of the second framework', {
  type: 'DEMO',
  credits: 0,
  entitlements: entitlements.fullV2,
})
customer('customer-support', 'Farm support', { type: 'SUPPORT', entitlements: entitlements.all })
customer('customer-distributor', 'Deccan Agri Supplies', {
  type: 'DISTRIBUTOR',
  entitlements: [...entitlements.basic, 'ENABLE_MANAGE_USER'],
})

/** The language in which somebody reads the service: their own, or that of their customer. */
export const languageOf = (user: User | undefined) => user?.profile?.lang || customers.get(user?.customer)?.lang || 'en'
