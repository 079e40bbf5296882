import type { LocaleDocument } from '@/texts'
import type { ObjectId } from '../wireValues'

/** By what the properties of a crop differ. */
export type CropV2Flag =
  'varietyType' | 'varietyClass' | 'season' | 'age' | 'country' | 'state' | 'district' | 'elevation'

/** A crop of the second framework. */
export interface CropV2CropRecord extends Partial<Record<CropV2Flag, boolean>> {
  _id?: string
  cropIdentifier: string
  iconUrl?: string
  createdOn?: Date
  updatedOn?: Date
}

/** Numbers are as staff typed them. */
export interface CropV2MainProperties {
  totalGDD?: number | string
  baseTemperature?: number
  harvestType?: 'single' | 'multiple'
  enableChillingHours?: boolean
  /** Only with chilling hours. */
  requiredChillingHours?: number
}

/** A sheet that staff have sent stands at one of the records that were read in it. */
interface CropV2Upload {
  mainRecord?: boolean
  uploadDetails?: { signedURL?: string }
}

export interface CropV2StageRecord extends CropV2Upload {
  stageName?: string
  /** Days from the start of the season. */
  startDuration?: number
  endDuration?: number
  startGDD?: number
  endGDD?: number
  cropFactor?: number
  repeatGrowthStage?: string
  repeatGrowthRatio?: number
  stageCode?: string
}

/** How one variety grows in one kind of place, season and age. */
export interface CropV2PropertyRecord extends CropV2Upload {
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
  mainProperties?: CropV2MainProperties
  stages?: CropV2StageRecord[]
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
