/*
 * Turns the parameters of a property address into the keys or selector the backend is asked with,
 * and into the path of the page. Parameters left out become empty strings in both, so no field or
 * path segment drops out.
 */
import type { PropertyKeys, PropertySelector } from '../backend'

/** The parameters of the address of a set of properties; the short one names crop and variety alone. */
export interface PropertyParams {
  crop: string
  variety: string
  season?: string
  ageId?: string
  zoneId?: string
  propertyId?: string
}

export const keysOf = ({ crop, variety, season = '', ageId = '', zoneId = '' }: PropertyParams): PropertyKeys => ({
  cropIdentifier: crop,
  varietyIdentifier: variety,
  seasonId: season,
  ageId,
  climaticZoneId: zoneId,
})

/**
 * Picks the five keys by name, so a wider record passed in leaves its other fields behind.
 */
export const keysAlone = ({
  cropIdentifier,
  varietyIdentifier,
  seasonId,
  ageId,
  climaticZoneId,
}: PropertyKeys): PropertyKeys => ({ cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId })

export const selectorOf = (params: PropertyParams): PropertySelector => ({
  ...keysOf(params),
  _id: params.propertyId ?? '',
})

export function propertyAddress({ crop, variety, season, ageId, zoneId, propertyId }: PropertyParams) {
  // Encoding keeps a slash or question mark within an id from splitting the path.
  const [c, v, s, a, z, p] = [crop, variety, season, ageId, zoneId, propertyId].map((id) =>
    encodeURIComponent(id ?? ''),
  )
  // For crop Grape and variety Sonaka alone, the part after the crops segment is
  // Grape/Sonaka/season//age//zone//property/.
  return `/information-management/crops/${c}/${v}/season/${s}/age/${a}/zone/${z}/property/${p}`
}
