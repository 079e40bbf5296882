/*
 * Adds four customers with the entitlements of the older dashboards, and plots that differ in
 * crop, soil, device and sharing. Each object goes to sampleCustomer as the module loads, which
 * inserts the people first, then farms and plots, and then refreshes the scopes of users. Plots
 * are shared across customers by user id, which is `user-` plus the mobile number, so a changed
 * number must be changed in the sharedWith lists too.
 */
import { HOUR } from '../clock'
import { entitlements } from '../people/entitlements'
import { rights } from '../people/rights'
import { sampleCustomer } from './sampleCustomer'

// The first farm's place, 'baramati', also gives the person's state and region, so the order of
// the farms matters. A plot without planting, such as 'plot-chavan-fallow', gets its device but no
// active crop, and one without a device gets no sensor depths. `variety` is an index from zero, so
// 2 picks the crop's third variety. valves.ts uses the id 'plot-chavan-valve' for a valve and for
// past irrigations, so the two must change together.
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
        { _id: 'plot-chavan-onions', name: 'Onions by the road', planting: { crop: 'ONION', gdd: 420 } },
        {
          _id: 'plot-chavan-valve',
          name: 'Vines below the tank',
          soil: 'SANDY_CLAY_LOAM',
          planting: { crop: 'GRAPE', variety: 2, gdd: 820 },
          device: 'GSM_GATEWAY',
          dryFor: 6,
        },
      ],
    },
    {
      _id: 'farm-chavan-hills',
      name: 'Chavan hill land',
      size: 5,
      place: 'kotgarh',
      plots: [
        {
          _id: 'plot-chavan-apples',
          name: 'Apples on the hill',
          planting: { crop: 'APPLE', gdd: 40 },
          device: 'GSM_GATEWAY',
        },
      ],
    },
    {
      _id: 'farm-chavan-well',
      name: 'Land at the old well',
      size: 2,
      place: 'baramati',
      plots: [{ _id: 'plot-chavan-fallow', name: 'Field at rest', device: 'GSM_NODE1' }],
    },
  ],
})

// Roles, entitlements and internationalization replace the defaults whole and aren't merged. That
// is why the grower's rights are spread in again, and why all three unit settings are repeated to
// change rainfall alone. 'plot-negi-shared' goes into the scope of the grower of 'customer-chavan'
// as well.
sampleCustomer({
  _id: 'customer-negi',
  name: 'Negi Orchards',
  entitlements: entitlements.secondDashboardV2,
  internationalization: { currencyType: 'INR', measurementStandard: 'SI', rainfallMeasurementUnit: 'INCHES' },
  people: [
    {
      mobile: '9000000016',
      name: 'Kiran Negi',
      roles: [...rights.grower, 'ADD_ACTIVITY_SCOUTING'],
      who: 'Grower on the second-generation dashboard and the second crop framework, with rain in inches',
    },
  ],
  farms: [
    {
      _id: 'farm-negi',
      name: 'Negi Orchards',
      size: 4,
      place: 'kotgarh',
      plots: [
        {
          _id: 'plot-negi',
          name: 'Royal Delicious',
          planting: { crop: 'APPLE', gdd: 40 },
          device: 'GSM_GATEWAY',
        },
        {
          _id: 'plot-negi-shared',
          name: 'Young apple trees',
          planting: { crop: 'APPLE', gdd: 40 },
          device: 'GSM_NODE4',
          sharedWith: ['user-9000000008'],
        },
      ],
    },
  ],
})

// deviceDetails are spread last into what addDevice receives, so they win over what stands before
// them. 'plot-more-5' uses this for a device silent for six hours with battery 0 and an empty
// sensor list, 'plot-more-6' for one of version 1. 'plot-more-7' has a device but no crop.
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
        {
          _id: 'plot-more-3',
          name: 'Heavy ground at the river',
          soil: 'HEAVY_CLAY',
          planting: { crop: 'BANANA', gdd: 1700 },
          device: 'GSM_GATEWAY',
          dryFor: 4,
        },
        {
          _id: 'plot-more-4',
          name: 'Guava behind the well',
          planting: { crop: 'GUAVA', gdd: 1300 },
          device: 'GSM_NODE4',
        },
        {
          _id: 'plot-more-5',
          name: 'Far onions',
          planting: { crop: 'ONION', gdd: 600 },
          device: 'GSM_GATEWAY',
          deviceDetails: { silentFor: 6 * HOUR, battery: 0, sensors: [] },
        },
        {
          _id: 'plot-more-6',
          name: 'Tomatoes with the first device',
          planting: { crop: 'TOMATO', gdd: 700 },
          device: 'GSM_GATEWAY',
          deviceDetails: { version: 1, battery: 64 },
        },
        { _id: 'plot-more-7', name: 'Fallow strip', device: 'GSM_GATEWAY' },
      ],
    },
  ],
})

// The V2 entitlement is added to a copy of the firstDashboard list, so the shared list stays as it
// is for 'customer-more'. The only plot is also shared with that customer's grower.
sampleCustomer({
  _id: 'customer-shirke',
  name: 'Shirke Farm',
  entitlements: [...entitlements.firstDashboard, 'ENABLE_CROP_FRAMEWORK_V2'],
  internationalization: { currencyType: 'INR', measurementStandard: 'SI', rainfallMeasurementUnit: 'INCHES' },
  people: [{ mobile: '9000000085', name: 'Vilas Shirke', who: 'First-generation dashboard, with rain in inches' }],
  farms: [
    {
      _id: 'farm-shirke',
      name: 'Shirke Farm',
      size: 4,
      place: 'sangli',
      plots: [
        {
          _id: 'plot-shirke',
          name: 'Grapes at the road',
          planting: { crop: 'GRAPE', gdd: 800 },
          device: 'GSM_GATEWAY',
          sharedWith: ['user-9000000009'],
        },
      ],
    },
  ],
})
