/*
 * Registers a demo customer without credits whose two planted plots have no device, so what is
 * shown for them cannot come from readings of their own. Both have a gdd, which places the crops
 * in their growth.
 */
import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

sampleCustomer({
  _id: 'customer-kulkarni',
  name: 'Meera Kulkarni',
  type: 'DEMO',
  credits: 0,
  entitlements: entitlements.demo,
  people: [
    {
      mobile: '9000000003',
      name: 'Meera Kulkarni',
      who: 'Grower trying the service: plots without devices',
      profile: { imageUrl: '/avatars/farmer-4.png' },
    },
  ],
  farms: [
    {
      _id: 'farm-kulkarni',
      name: 'Kulkarni Farm',
      size: 5,
      place: 'baramati',
      plots: [
        { _id: 'plot-demo-tomato', name: 'Kitchen garden', planting: { crop: 'TOMATO', gdd: 700 } },
        { _id: 'plot-demo-onion', name: 'Onion field', planting: { crop: 'ONION', gdd: 900 } },
      ],
    },
  ],
})
