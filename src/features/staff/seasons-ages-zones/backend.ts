import type { CropPropertyRecord } from '@/features/staff/first-framework'
import type { PropertyKeys } from '@/features/staff/propertyKeys'

export interface AgroClimaticZoneRecord {
  _id: string
  name: string
  /** The name of a country, as in the list of countries. */
  country: string
  pincodes?: string[]
}

export interface VarietyRecord {
  _id: string
  identifier: string
  variety: string
}

/** What is known of an age in one zone. */
export type ZonePropertiesRecord = Pick<CropPropertyRecord, '_id' | keyof PropertyKeys> & {
  zone?: Pick<AgroClimaticZoneRecord, 'name'>
}

/** As typed. */
export interface AgeRange {
  min: string | number
  max?: string | number
  noUpperCap?: boolean
}

export interface VarietyKeys {
  cropIdentifier: string
  varietyIdentifier: string
}

type AgeKeys = Pick<PropertyKeys, 'varietyIdentifier' | 'seasonId' | 'ageId'>

export interface CopyRequest {
  copyFrom: AgeKeys & { _id?: string }
  /** A whole age, or its properties in single zones. */
  copyTo: (AgeKeys & { cropIdentifier: string }) | { _id: { $in: string[] } }
  isPlannerCopy: boolean
  isCopyFromClimaticZone?: true
  copiedOn: Date
}

export interface CropSeasonsMethods {
  getVarietiesForSpecificCrop(crop: string): VarietyRecord[]

  /** With an `id` it changes a season, with a `key` it adds one. */
  updateCropSeason(season: VarietyKeys & { name: string; id?: string; key?: string }): unknown
  deleteCropSeason(seasonId: string): unknown
  cloneCropSeason(season: VarietyKeys & { seasonId: string; fromVariety: string; name: string; key?: string }): unknown

  updateCropAge(age: VarietyKeys & { range: AgeRange; seasonId: string; id?: string }): unknown
  deleteCropAge(ageId: string): unknown
  toggleSeasonsAgeDisabled(seasonId: string): unknown
  cloneCropAge(age: VarietyKeys & { fromAge: string; seasonId: string }): unknown
  copyAgeToAnotherAge(request: CopyRequest): unknown

  getClimaticZonesForAgeSeason(ageId: string): { properties?: ZonePropertiesRecord[] } | undefined
  getAgroClimaticZones(): AgroClimaticZoneRecord[]
  updateAgroClimaticZone(zone: { name: string; country: string; pincodes: string[]; id?: string }): unknown
  deleteAgroClimaticZone(zoneId: string): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends CropSeasonsMethods {}
}
