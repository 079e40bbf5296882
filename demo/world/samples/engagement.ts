/*
 * Registers three customers with one farm each, for what the app puts before a user beyond the
 * plain data: news and article cards, questions about past work, and new features. They differ
 * mainly in their plots: those for news and features have a device and a gdd, those for questions
 * have neither.
 */
import { sampleCustomer } from './sampleCustomer'

sampleCustomer({
  _id: 'customer-news',
  name: 'Mohite Farm',
  people: [
    { mobile: '9000000070', name: 'Rekha Mohite', who: 'Finds news to watch and cards about articles over her plots' },
  ],
  farms: [
    {
      _id: 'farm-news',
      name: 'Mohite Farm',
      size: 4,
      place: 'nashik',
      plots: [
        { _id: 'plot-news', name: 'Vines at the road', planting: { crop: 'GRAPE', gdd: 700 }, device: 'GSM_GATEWAY' },
      ],
    },
  ],
})

// The four plantings differ in crop, in age from 25 to 200 days, and in whether they are undated.
// Tomato appears twice, at 110 days with a date and at 25 days undated, so age and date can be
// told apart from the crop.
sampleCustomer({
  _id: 'customer-questions',
  name: 'Bhosale Farm',
  people: [
    { mobile: '9000000071', name: 'Vilas Bhosale', who: 'Is asked after 12 seconds what was done on his plots' },
  ],
  farms: [
    {
      _id: 'farm-questions',
      name: 'Bhosale Farm',
      size: 6,
      place: 'nashik',
      plots: [
        { _id: 'plot-questions-tomato', name: 'Tomatoes at the well', planting: { crop: 'TOMATO', daysAgo: 110 } },
        { _id: 'plot-questions-guava', name: 'Guavas', planting: { crop: 'GUAVA', daysAgo: 200 } },
        { _id: 'plot-questions-grape', name: 'Old vines', planting: { crop: 'GRAPE', daysAgo: 40, undated: true } },
        {
          _id: 'plot-questions-young',
          name: 'Young tomatoes',
          planting: { crop: 'TOMATO', daysAgo: 25, undated: true },
        },
      ],
    },
  ],
})

// Two people share one customer and its plot, so what they see can differ by the language in the
// profile alone.
sampleCustomer({
  _id: 'customer-features',
  name: 'Gaikwad Farm',
  people: [
    { mobile: '9000000072', name: 'Asha Gaikwad', who: 'Is shown what is new in the app' },
    {
      mobile: '9000000073',
      name: 'Mohan Gaikwad',
      who: 'The same in Marathi',
      profile: { lang: 'mr' },
    },
  ],
  farms: [
    {
      _id: 'farm-features',
      name: 'Gaikwad Farm',
      size: 3,
      place: 'nashik',
      plots: [
        { _id: 'plot-features', name: 'Young vines', planting: { crop: 'GRAPE', gdd: 300 }, device: 'GSM_GATEWAY' },
      ],
    },
  ],
})
