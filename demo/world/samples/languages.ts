/*
 * Registers three customers that differ in language and in where it is set: on both customer and
 * person, or on the customer alone. They also vary the account itself, with missing e-mail
 * addresses, a very recent user and different entitlements. Each has one farm with one plot and a
 * gateway, so little else differs between them.
 */
import { DAY, ago } from '../clock'
import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

// The plot name is in Hindi too, so text in that script also comes from the data and not just from
// the translations.
sampleCustomer({
  _id: 'customer-yadav',
  name: 'Yadav Farm',
  lang: 'hi',
  entitlements: entitlements.basic,
  people: [
    {
      mobile: '9000000011',
      name: 'Ramesh Yadav',
      who: 'Hindi: account two days old, no e-mail address',
      emails: undefined,
      createdAt: ago(2 * DAY),
      profile: { lang: 'hi' },
    },
  ],
  farms: [
    {
      _id: 'farm-yadav',
      name: 'Yadav Farm',
      size: 4,
      place: 'nashik',
      plots: [
        {
          _id: 'plot-yadav',
          name: 'अंगूर का खेत',
          planting: { crop: 'GRAPE', variety: 1, gdd: 700 },
          device: 'GSM_GATEWAY',
        },
      ],
    },
  ],
})

// The filter builds a new list without the webhook entitlement and leaves the shared one as it is.
// The settings for other countries are undefined, so code that reads them must cope with none, as
// the diaries do with an empty object.
sampleCustomer({
  _id: 'customer-gaikwad',
  name: 'Gaikwad Farm',
  lang: 'mr',
  entitlements: entitlements.full.filter((name) => name !== 'ENABLE_WEBHOOK'),
  internationalization: undefined,
  people: [
    {
      mobile: '9000000012',
      name: 'Sanjay Gaikwad',
      who: 'Marathi: one plot, no e-mail address',
      emails: undefined,
      profile: { lang: 'mr' },
    },
  ],
  farms: [
    {
      _id: 'farm-gaikwad',
      name: 'Gaikwad Farm',
      size: 3,
      place: 'baramati',
      plots: [
        {
          _id: 'plot-gaikwad',
          name: 'विहिरीजवळचे डाळिंब',
          planting: { crop: 'POMEGRANATE', gdd: 1500 },
          device: 'GSM_GATEWAY',
          dryFor: 6,
        },
      ],
    },
  ],
})

// The language of the person is undefined on purpose of the case: only the customer names one, so
// Kannada can come from nowhere else.
sampleCustomer({
  _id: 'customer-gowda',
  name: 'Gowda Model Farm',
  lang: 'kn',
  isInfluentialCustomer: true,
  isKirvoXCustomer: true,
  people: [
    {
      mobile: '9000000013',
      name: 'Kavitha Gowda',
      who: 'Kannada, from the customer; an influential one',
      profile: { lang: undefined },
    },
  ],
  farms: [
    {
      _id: 'farm-gowda',
      name: 'Gowda Model Farm',
      size: 10,
      place: 'sangli',
      plots: [
        {
          _id: 'plot-gowda',
          name: 'Model plot',
          planting: { crop: 'BANANA', gdd: 3100 },
          device: 'GSM_GATEWAY',
        },
      ],
    },
  ],
})
