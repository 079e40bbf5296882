/*
 * Sets up three customers for the views of plots and devices at their edges: plots whose device
 * has left, never came or fell silent, an enterprise with a farm that lists no plots, and an
 * enterprise with no farms. Each call registers its data on import, and the separate device refers
 * by id to a plot of the customer before it.
 */
import { ago, DAY } from '../clock'
import { addDevice } from '../devices/devices'
import { entitlements } from '../people/entitlements'
import { sampleCustomer } from './sampleCustomer'

// On the inactive plot the device has been silent for 19 days and the plot was set aside 18 days
// ago, so the silence began a day earlier.
sampleCustomer({
  _id: 'customer-desai',
  name: 'Desai Orchards',
  primaryCrop: 'Grape',
  people: [
    {
      mobile: '9000000062',
      name: 'Mohan Desai',
      who: 'Trends of plots whose devices are gone, and of one that is set aside',
    },
  ],
  farms: [
    {
      _id: 'farm-desai',
      name: 'Desai Orchard',
      size: 14,
      place: 'sangli',
      plots: [
        {
          _id: 'plot-desai-live',
          name: 'Well block',
          planting: { crop: 'GRAPE', variety: 1, gdd: 620 },
          device: 'GSM_GATEWAY',
        },
        {
          _id: 'plot-desai-detached',
          name: 'Device taken to the workshop',
          planting: { crop: 'TOMATO', gdd: 500 },
        },
        { _id: 'plot-desai-bare', name: 'Never had a device', planting: { crop: 'ONION', gdd: 300 } },
        {
          _id: 'plot-desai-aside',
          name: 'Old vineyard',
          isActive: false,
          deactivatedOn: ago(18 * DAY),
          planting: { crop: 'GRAPE', gdd: 900 },
          device: 'GSM_NODE1',
          deviceDetails: { silentFor: 19 * DAY, battery: 3 },
        },
        {
          _id: 'plot-desai-water',
          name: 'Nursery bed, water quality only',
          planting: { crop: 'CAPSICUM', gdd: 400 },
          device: 'GSM_NODE3',
        },
      ],
    },
  ],
})
// The plot itself lists no device; this one records that it left the plot nine days ago. The id
// must match that plot, or the link between them is lost.
addDevice('GSM_GATEWAY', {
  customer: 'customer-desai',
  leftPlot: { _id: 'plot-desai-detached', on: ago(9 * DAY) },
})

// No plot here has favouriteOf, and the first farm comes first in the list with an active and an
// inactive plot. The second farm leaves out plots altogether.
sampleCustomer({
  _id: 'customer-pune-fruits',
  name: 'Pune Fruits',
  entitlements: entitlements.enterprise,
  people: [
    { mobile: '9000000063', name: 'Anita Kale', who: 'Enterprise without favourites: trends of the first farm' },
  ],
  farms: [
    {
      _id: 'farm-pune',
      name: 'Pune East',
      size: 20,
      place: 'nashik',
      plots: [
        { _id: 'plot-pune-1', name: 'East block', planting: { crop: 'GRAPE', gdd: 700 }, device: 'GSM_GATEWAY' },
        { _id: 'plot-pune-2', name: 'Aside', isActive: false, deactivatedOn: ago(40 * DAY) },
      ],
    },
    { _id: 'farm-pune-west', name: 'Pune West', size: 8, place: 'nashik' },
  ],
})

sampleCustomer({
  _id: 'customer-new-enterprise',
  name: 'New fruit company',
  entitlements: entitlements.enterprise,
  people: [{ mobile: '9000000064', name: 'Rohit Shah', who: 'Enterprise without farms' }],
})
