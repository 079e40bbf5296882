/*
 * Registers an estate with one mango plot whose customer settings use dollars, US units and inches
 * of rain. Its diary reads the currency and the measurement standard from these settings, so
 * changing them changes the records written there too.
 */
import { sampleCustomer } from './sampleCustomer'

sampleCustomer({
  enrolledFresh: true,
  _id: 'customer-dsouza',
  name: 'Laterite Hill Estate',
  internationalization: { currencyType: 'USD', measurementStandard: 'USU', rainfallMeasurementUnit: 'INCHES' },
  people: [
    {
      mobile: '9000000007',
      name: 'Anita D’Souza',
      who: 'Estate that reads rain in inches',
      profile: { lang: 'bn' },
    },
  ],
  farms: [
    {
      _id: 'farm-laterite',
      name: 'Laterite Hill',
      size: 22,
      place: 'ratnagiri',
      plots: [
        {
          _id: 'plot-mango',
          name: 'Alphonso hill',
          plotSize: 14,
          soil: 'SANDY',
          planting: { crop: 'MANGO', gdd: 1100 },
          device: 'GSM_GATEWAY',
        },
      ],
    },
  ],
})
