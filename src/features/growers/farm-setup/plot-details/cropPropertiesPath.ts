import type { PlotCropRecord } from '@/backend'
import type { PlotCropPropertiesRecord } from '../backend'

const join = (...parts: string[]) => parts.map(encodeURIComponent).join('/')

/** Where the staff keep what is known of the crop in the place of the plot. */
export const firstFrameworkPath = (found?: PlotCropPropertiesRecord) =>
  found &&
  `/information-management/crops/${join(found.cropIdentifier, found.varietyIdentifier)}/season/${join(found.seasonId)}` +
    `/age/${join(found.ageId)}/zone/${join(found.climaticZoneId)}/property/${join(found._id)}`

export function secondFrameworkPath(crop?: PlotCropRecord) {
  const id = crop?.propertyId
  const text = typeof id === 'object' ? id._str : id
  return text ? `/information-management/crop-v2/varietyProperties/${join(text)}` : undefined
}
