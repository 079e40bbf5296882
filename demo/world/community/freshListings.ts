/*
 * Offers two crops of one customer for sale, both at the same place, with crop names taken from
 * the known crop kinds.
 */
import type { FreshListing } from '../../../src/features/common/community/backend'
import { ago, DAY } from '../clock'
import { cropKind } from '../crops/crops'
import { userByMobile } from '../people/users'
import { Table } from '../table'

type FreshRow = FreshListing & { customer: string }

/**
 * Always offers the first variety of the crop. The identifier must be a known one with at least
 * one variety, as the ! and the cast take both for granted.
 */
function cropOffered(cropIdentifier: string): FreshRow['crop'] {
  const { crop: cropName, varieties } = cropKind(cropIdentifier)!
  const [{ identifier: varietyIdentifier, variety: varietyName }] = varieties as [
    { identifier: string; variety: string },
  ]
  return { cropIdentifier, cropName, varietyIdentifier, varietyName }
}

/** Crops that customers offer for sale. */
export const freshListings = new Table<FreshRow>('freshListings', () => {
  // Without this user the listings remain, with an empty customer.
  const customer = userByMobile('9000000007')?.customer ?? ''
  // Shared by both listings. Their harvest dates use a negative age, so ago(-30 * DAY) lies 30
  // days ahead.
  const place = { latitude: 20.17, longitude: 73.98, geoCode: { city: 'Pimpalgaon Baswant', state: 'Maharashtra' } }
  return [
    {
      ...place,
      _id: 'fresh-tomato',
      customer,
      plotName: 'River field',
      plotSize: '1.5',
      crop: cropOffered('KIRVO_CROP_TOMATO'),
      harvestDate: ago(-30 * DAY),
      userCreated: true,
    },
    {
      ...place,
      _id: 'fresh-grape',
      customer,
      plotName: 'Vines at the road',
      plotSize: '3',
      crop: cropOffered('KIRVO_CROP_GRAPE'),
      harvestDate: ago(-60 * DAY),
    },
  ]
})
