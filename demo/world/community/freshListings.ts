import type { FreshListing } from '../../../src/features/community/backend'
import { ago, DAY } from '../clock'
import { userByMobile } from '../people/users'
import { Table } from '../table'

export type FreshRow = FreshListing & { customer: string }

/** Crops that customers offer for sale. */
export const freshListings = new Table<FreshRow>('freshListings', () => {
  const customer = userByMobile('9000000007')?.customer ?? ''
  const place = { latitude: 20.17, longitude: 73.98, geoCode: { city: 'Pimpalgaon Baswant', state: 'Maharashtra' } }
  return [
    {
      ...place,
      _id: 'fresh-tomato',
      customer,
      plotName: 'River field',
      plotSize: '1.5',
      crop: {
        cropIdentifier: 'KIRVO_CROP_TOMATO',
        cropName: 'Tomato',
        varietyIdentifier: 'TOMATO_OWN',
        varietyName: 'Own seed',
      },
      harvestDate: ago(-30 * DAY),
      userCreated: true,
    },
    {
      ...place,
      _id: 'fresh-grape',
      customer,
      plotName: 'Vines at the road',
      plotSize: '3',
      crop: {
        cropIdentifier: 'KIRVO_CROP_GRAPE',
        cropName: 'Grape',
        varietyIdentifier: 'GRAPE_THOMPSON',
        varietyName: 'Thompson',
      },
      harvestDate: ago(-60 * DAY),
    },
  ]
})
