/*
 * Adds a customer without farms, with one onboarded grower and one who joined a day ago and may
 * skip onboarding steps.
 */
import { DAY, ago } from '../clock'
import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

// Has the full entitlements except 'ENABLE_SMS'; filter returns a new list, so other customers
// keep theirs.
sampleCustomer({
  _id: 'customer-shinde',
  name: 'Shinde Brothers',
  credits: 500,
  entitlements: entitlements.full.filter((name) => name !== 'ENABLE_SMS'),
  people: [
    { mobile: '9000000005', name: 'Sunil Shinde', who: 'Grower who has no plot yet' },
    {
      mobile: '9000000024',
      name: 'Dilip Kadam',
      who: 'New, may skip the farm',
      createdAt: ago(DAY),
      profile: { onBoarded: undefined, skipOnboardingSteps: 1 },
    },
  ],
})
