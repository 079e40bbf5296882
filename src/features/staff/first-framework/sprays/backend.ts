/*
 * Types the records and remote calls for spray spreadsheets, both those of a set of properties and
 * those of single customers. Both kinds share the check, queue and mark calls and differ in how
 * the files in force are fetched.
 */
import type { PropertyKeys } from '@/features/staff/propertyKeys'
import type {
  ConfigurationFile,
  ConfigurationMark,
  ConfigurationRequest,
  ConfigurationScope,
} from '../configurations/configurations'

export interface CustomerSprayConfigRecord {
  _id: string
  fileName: string
  customer?: { name?: string }
  uploadedByName?: string
  uploadedOn?: Date
  signedURL?: string
}

export interface SprayMark extends ConfigurationMark {
  /**
   * Either part may be missing. customerSprayFile takes the mark as a running file only when it
   * has a fileName.
   */
  uploadInfo?: { fileName?: string; uploadedOn?: Date }
}

export interface SprayFileMethods {
  /** One mark for a set of properties, whether its file or one of a customer's is being read. */
  checkSprayRecommendationExcelParserInProgress(of: ConfigurationScope): SprayMark | undefined
  getSprayRecommendationExcelForVariety(of: ConfigurationScope): ConfigurationFile | undefined
  /**
   * Returns a list, as several customers can have a file for the same set, where the call above
   * gives one file at most.
   */
  getCustomerSprayRecommendationExcelForVariety(of: PropertyKeys): CustomerSprayConfigRecord[]
  getCropListForDefaultSprayRecomUpload(): { identifier: string; crop: string }[]
  queueSprayRecommendationExcelForParsing(request: ConfigurationRequest): unknown
  setSprayRecommendationExcelParserInProgress(request: ConfigurationRequest): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends SprayFileMethods {}
}
