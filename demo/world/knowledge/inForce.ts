import type { PlotCropRecord } from '../../../src/backend/records'
import type { PropertyKeys } from '../../../src/features/staff/propertyKeys'
import { climaticZoneOf, places } from '../land/places'
import { plots } from '../land/plots'

const ANY = 'DEFAULT'

/** What grows on a plot. */
export interface Growing {
  crop: PlotCropRecord
  plotId: string
  customer: string
}

/** By what knowledge of a crop differs. */
type Scope = Partial<Keys> & {
  /** The configuration with which a crop of the second framework was planted. */
  propertyId?: string
  customer?: string
}

type Keys = { [Name in keyof PropertyKeys]: string | undefined }

/** Whom it is about: whoever grows a crop, what grows on a plot, or those whom a set of properties is for. */
export type Whose = string | Growing | Keys

/** Of a set of properties, of a crop, or of everything. */
export const keyOf = ({ cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId }: Partial<Keys>) =>
  [cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId].map((name) => name || ANY).join('/')
export const FOR_ALL = keyOf({})

/** Nobody knows in which zone a plot lies that has no place yet. */
function scopeOf(whose: Whose): Scope {
  if (typeof whose === 'string') return { cropIdentifier: whose }
  if (!('crop' in whose)) return whose
  const { crop, plotId, customer } = whose
  const { cropIdentifier, varietyIdentifier, season, age, propertyId } = crop
  if (propertyId) return { cropIdentifier, propertyId: String(propertyId), customer }
  const plot = plots.get(plotId)
  const zone = plot?.latitude === undefined ? undefined : climaticZoneOf(places[plot.place].geoCode.zipcode)
  return {
    cropIdentifier,
    varietyIdentifier,
    seasonId: season?.id,
    ageId: age?.id,
    climaticZoneId: zone?._id,
    customer,
  }
}

export const cropIn = (whose: Whose) => scopeOf(whose).cropIdentifier ?? ''

/**
 * Decides which knowledge is in force: what a customer has alone stands over what is known of the variety in its season
 * and zone, this over what is known of the crop, and this over what holds for all. `knownAt` looks under a key.
 */
export function inForce<Known>(whose: Whose, knownAt: (key: string) => Known | undefined): Known | undefined {
  const scope = scopeOf(whose)
  const own = scope.propertyId ?? keyOf(scope)
  const keys = [
    scope.customer && `${own}/${scope.customer}`,
    own,
    keyOf({ cropIdentifier: scope.cropIdentifier }),
    FOR_ALL,
  ]
  for (const key of keys) {
    const known = key ? knownAt(key) : undefined
    if (known !== undefined) return known
  }
}
