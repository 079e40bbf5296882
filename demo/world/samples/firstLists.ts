/*
 * Registers four customers whose entitlements all start from the same first-dashboard list: one
 * extends it, two use it as it stands, and one takes a name out. Between them they cover many
 * farms, a trial without devices, a newcomer partway through onboarding, and a user without a plot
 * list. The third customer shares a plot with a user of the first, so the two belong together.
 */
import { HOUR } from '../clock'
import { entitlements } from '../people/entitlements'
import { rights } from '../people/rights'
import { sampleCustomer } from './sampleCustomer'

/**
 * One array serves all the customers below; those who need another set spread or filter it into a
 * new array, which leaves this one unchanged for the rest.
 */
const { firstDashboard } = entitlements

// Favourites name the user id, which is user- and the mobile number, so the two must be changed
// together. They lie on two different farms. One device has been silent for six hours and has an
// empty list of sensors, and the last farm lists no plots.
sampleCustomer({
  _id: 'customer-bhima',
  name: 'Bhima Valley Growers',
  billingPlan: 'ENTERPRISE',
  entitlements: [...firstDashboard, 'ENABLE_NEW_DASHBOARD', 'ENABLE_ENTERPRISE_DASHBOARD'],
  people: [
    {
      mobile: '9000000086',
      name: 'Nilesh Gaikwad',
      who: 'Many farms on the first-generation plot list',
      roles: [...rights.grower, 'ADD_ACTIVITY_SCOUTING'],
    },
  ],
  farms: [
    {
      _id: 'farm-bhima-green',
      name: 'Green-Valley Farm',
      size: 30,
      place: 'baramati',
      plots: [
        {
          _id: 'plot-bhima-1',
          name: 'Grapes for export',
          planting: { crop: 'GRAPE', variety: 1, gdd: 900 },
          device: 'GSM_GATEWAY',
          favouriteOf: ['user-9000000086'],
        },
        {
          _id: 'plot-bhima-2',
          name: 'Guava at the dam',
          planting: { crop: 'GUAVA', gdd: 1300 },
          device: 'GSM_NODE4',
        },
        {
          _id: 'plot-bhima-3',
          name: 'Tomatoes on the slope',
          planting: { crop: 'TOMATO', undated: true },
          device: 'GSM_NODE1',
          deviceDetails: { silentFor: 6 * HOUR, sensors: [] },
        },
      ],
    },
    {
      _id: 'farm-bhima-river',
      name: 'River Bank',
      size: 12,
      place: 'sangli',
      plots: [
        {
          _id: 'plot-bhima-4',
          name: 'Chillies at the ford',
          planting: { crop: 'CHILLI', undated: true },
          favouriteOf: ['user-9000000086'],
        },
      ],
    },
    { _id: 'farm-bhima-new', name: 'नई ज़मीन', size: 8, place: 'baramati' },
  ],
})

// No credits and no devices; the second plot has no planting either, so both a planted and a bare
// plot appear.
sampleCustomer({
  _id: 'customer-dhole',
  name: 'Dhole Farm',
  type: 'DEMO',
  credits: 0,
  entitlements: firstDashboard,
  people: [{ mobile: '9000000087', name: 'Asha Dhole', who: 'Tries the service on the first-generation plot list' }],
  farms: [
    {
      _id: 'farm-dhole',
      name: 'Dhole Farm',
      size: 3,
      place: 'baramati',
      plots: [
        { _id: 'plot-dhole-1', name: 'Tomatoes at the house', planting: { crop: 'TOMATO', gdd: 700 } },
        { _id: 'plot-dhole-2', name: 'New ground' },
      ],
    },
  ],
})

// onBoarded is given as undefined instead of being left out: in a spread, a key with undefined
// replaces an earlier value, while a missing key keeps it. The saved state and the filled-in form
// place this user at the last step.
sampleCustomer({
  _id: 'customer-old-newcomers',
  name: 'Kiran Wagh',
  type: 'TRIAL',
  credits: 100,
  entitlements: firstDashboard,
  people: [
    {
      mobile: '9000000088',
      name: 'Kiran Wagh',
      who: 'New, on the first-generation plot list: all but done with the first questions',
      profile: {
        onBoarded: undefined,
        onboardingStarted: true,
        onboardingData: {
          lastSavedState: 'congratulations-screen',
          'details-form': {
            name: 'Kiran Wagh',
            country: 'India',
            state: 'Maharashtra',
            district: 'Pune',
            town: 'Baramati',
            pincode: '413102',
            whatsappConsent: false,
          },
        },
      },
    },
  ],
  farms: [
    {
      _id: 'farm-wagh',
      name: 'Wagh Farm',
      size: 2,
      place: 'baramati',
      plots: [
        {
          _id: 'plot-wagh',
          name: 'First vineyard',
          planting: { crop: 'GRAPE', gdd: 400 },
          device: 'GSM_GATEWAY',
          sharedWith: ['user-9000000086'],
        },
      ],
    },
  ],
})

// Filtering by name drops one entitlement and keeps the others, so this customer differs from its
// neighbours in that one point.
sampleCustomer({
  _id: 'customer-no-dashboard',
  name: 'Karve Nursery',
  entitlements: firstDashboard.filter((name) => name !== 'ENABLE_DASHBOARD'),
  people: [{ mobile: '9000000089', name: 'Leela Karve', who: 'Has bought no plot list' }],
  farms: [{ _id: 'farm-karve', name: 'Karve Nursery', size: 1, place: 'baramati' }],
})
