/*
 * Adds one customer with a chilli plot and no currency or units; the undefined key must stay, or
 * sampleCustomer's defaults would fill it in.
 */
import { sampleCustomer } from './sampleCustomer'

sampleCustomer({
  _id: 'customer-salunke',
  name: 'Salunke Farm',
  internationalization: undefined,
  people: [{ mobile: '9000000051', name: 'Sudhir Salunke', who: 'Nobody has set a currency or units yet' }],
  farms: [
    {
      _id: 'farm-salunke',
      name: 'Salunke Farm',
      size: 3,
      place: 'sangli',
      plots: [{ _id: 'plot-salunke', name: 'Chillies at the canal', planting: { crop: 'CHILLI', gdd: 400 } }],
    },
  ],
})
