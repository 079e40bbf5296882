/*
 * Adds two customers without farms, each with one person who joined a day ago and isn't onboarded
 * yet. sampleCustomer marks people as onboarded by default, so onBoarded is written out as
 * undefined to override that.
 */
import { DAY, ago } from '../clock'
import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

// The undefined internationalization has to stay as a key: it is spread over the defaults, and
// without it INR, SI and MM would apply. With no farms, the person's state and region come from
// the fallback place 'nashik'.
sampleCustomer({
  _id: 'customer-new',
  name: 'New growers',
  type: 'DEMO',
  credits: 0,
  // Nobody has said yet in which money and units they reckon.
  internationalization: undefined,
  people: [
    {
      mobile: '9000000021',
      name: 'Pooja Kale',
      who: 'New: stopped after the farm, goes on with the plot',
      createdAt: ago(DAY),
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
    },
  ],
})

// Unlike the customer above, this one keeps the default currency and units.
sampleCustomer({
  _id: 'customer-new-v2',
  name: 'New growers of the second framework',
  type: 'DEMO',
  credits: 0,
  entitlements: entitlements.fullV2,
  people: [
    {
      mobile: '9000000022',
      name: 'Arjun Sawant',
      who: 'New, on the second crop framework',
      createdAt: ago(DAY),
      profile: { onBoarded: undefined },
    },
  ],
})
