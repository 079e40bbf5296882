import type { CropV2PropertyRecord } from '@/backend'
import { tCrop } from '@/texts'
import { placeOf, rangeOf } from '../table/columns'

/** Tells one set of properties from the others of its crop. */
export const propertyLine = (set: CropV2PropertyRecord) =>
  [
    ...[set.varietyIdentifier, set.varietyClass, set.varietyType, set.season].map((key) => tCrop(key) ?? ''),
    rangeOf(set, 'age'),
    rangeOf(set, 'elevation'),
    ...[placeOf(set)].filter(Boolean),
  ].join(' > ')
