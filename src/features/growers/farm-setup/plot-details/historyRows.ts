/*
 * Puts a past season's crop and a date into words, each with a fallback when there is nothing to
 * show.
 */
import { formatAs } from '@/format'
import { tCrop } from '@/texts'
import type { PastCropRecord } from '../backend'
import { firstCropName } from './cropRows'

const withVariety = (crop: string, variety?: string) => (variety ? `${crop} (${variety})` : crop)

/** The crop of a past season, however it was stored at the time. */
export function pastCropName({ crop, updatedBy }: PastCropRecord): string {
  // Comes first because a bare code has no fields to read.
  if (typeof crop === 'string') return firstCropName(crop)
  if (crop?.cropName) return withVariety(tCrop(crop.cropName), tCrop(crop.varietyName))
  // Reached without a cropName: identifiers count for this marker alone.
  if (updatedBy === 'CROP_FRAMEWORK_V2')
    return withVariety(tCrop(crop?.cropIdentifier) ?? '', tCrop(crop?.varietyIdentifier))
  return ''
}

export const longDate = (date?: Date) => formatAs('MMMM D, YYYY', date) ?? '-'
