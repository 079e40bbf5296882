import { pathTo } from '@/format'

/** Which variety grows in which season, at which age and where. */
export interface PropertyKeys {
  cropIdentifier: string
  varietyIdentifier: string
  seasonId: string
  ageId: string
  climaticZoneId: string
}

export type PropertySelector = PropertyKeys & { _id: string }

/** What holds for every crop. */
export const everywhere: PropertyKeys = {
  cropIdentifier: 'DEFAULT',
  varietyIdentifier: 'DEFAULT',
  seasonId: 'DEFAULT',
  ageId: 'DEFAULT',
  climaticZoneId: 'DEFAULT',
}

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

export const keysAlone = ({
  cropIdentifier,
  varietyIdentifier,
  seasonId,
  ageId,
  climaticZoneId,
}: PropertyKeys): PropertyKeys => ({ cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId })

/** Where the page of a set lies. */
export function setAddress(of: PropertySelector) {
  const age = pathTo`/information-management/crops/${of.cropIdentifier}/${of.varietyIdentifier}/season/${of.seasonId}/age/${of.ageId}`
  return pathTo`${age}/zone/${of.climaticZoneId}/property/${of._id}`
}

export const selectorOf = (params: PropertyParams): PropertySelector => ({
  ...keysOf(params),
  _id: params.propertyId ?? '',
})

export const propertyAddress = (params: PropertyParams) => setAddress(selectorOf(params))
