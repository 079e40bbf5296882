/*
 * Adds one customer with a single grower and one grape plot, whose season start is worked out from
 * its 600 degree days.
 */
import { sampleCustomer } from './sampleCustomer'

sampleCustomer({
  _id: 'customer-ingle',
  name: 'Ingle Farm',
  people: [
    { mobile: '9000000067', name: 'Sunil Ingle', who: 'Grower who is asked for his opinion, from ten o’clock on' },
  ],
  farms: [
    {
      _id: 'farm-ingle',
      name: 'Ingle Farm',
      size: 3,
      place: 'nashik',
      plots: [{ _id: 'plot-ingle-grape', name: 'Canal block', planting: { crop: 'GRAPE', gdd: 600 } }],
    },
  ],
})
