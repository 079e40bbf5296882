import type { LocaleDocument } from '@/texts'
import type { ObjectId } from '../wireValues'

/** A crop of the second framework. */
export interface CropV2CropRecord {
  cropIdentifier: string
  iconUrl?: string
}

/** How one variety grows in one kind of place, season and age. */
export interface CropV2PropertyRecord {
  _id: ObjectId
  cropIdentifier?: string
  varietyIdentifier?: string
  varietyType?: string
  varietyClass?: string
  season?: string
  /** Years. A text for the upper end leaves it open. */
  ageMin?: number | string
  ageMax?: number | string
  /** "DEFAULT" stands for any. */
  country?: string
  state?: string
  district?: string
  /** Feet, or "DEFAULT". */
  elevationMin?: number | string
  elevationMax?: number | string
  mainProperties?: { harvestType?: 'single' | 'multiple' }
}

interface Configured<T> {
  configData?: T[]
  updatedLocale?: LocaleDocument[]
}

export interface CropConfigurationMethods {
  getCropV2CropConfigurations(flag?: true): Configured<CropV2CropRecord> | undefined
  getCropV2VarietyListing(cropIdentifier: string): Configured<string> | undefined
  getCropV2VarietyConfiguration(of: { varietyIdentifier: string }): Configured<CropV2PropertyRecord> | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends CropConfigurationMethods {}
}
