import type { PlotCropRecord } from '@/backend'
import { pathTo } from '@/format'
import type { PlotCropPropertiesRecord } from '../backend'

/** Where the staff keep what is known of the crop in the place of the plot. */
export const firstFrameworkPath = (found?: PlotCropPropertiesRecord) =>
  found &&
  pathTo`/information-management/crops/${found.cropIdentifier}/${found.varietyIdentifier}/season/${found.seasonId}/age/${found.ageId}/zone/${found.climaticZoneId}/property/${found._id}`

export function secondFrameworkPath(crop?: PlotCropRecord) {
  const id = crop?.propertyId
  const text = typeof id === 'object' ? id._str : id
  return text ? pathTo`/information-management/crop-v2/varietyProperties/${text}` : undefined
}
