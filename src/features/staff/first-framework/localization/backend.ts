/*
 * Types the remote calls for two spreadsheets of texts, those of the crop planners and those of
 * the spray advice. Both have the same four calls with the same shapes and differ in their names
 * alone, which lets one function serve them both.
 */
import type { StoredFile } from '@/backend'

/** The spreadsheet of texts in force. */
export interface TextsFileRecord {
  createdOn?: Date
  signedURL?: string
}

export interface TextsUploadRecord {
  uploadedOn: Date
  uploadedBy: string
  fileName: string
}

/**
 * An object without localeInfo still means that a file is being read; false and undefined mean
 * that none is.
 */
type Pending = { localeInfo?: TextsUploadRecord } | false | undefined
interface ToRead {
  awsResponse: StoredFile
  localeInfo: TextsUploadRecord
}

export interface KnowledgeTextsMethods {
  cropPlannerLocalizationListing(): TextsFileRecord | undefined
  checkLocalizationParserInProgress(): Pending
  queueCropPlannerLocalizationForParsing(upload: ToRead): unknown
  setCropPlannerLocalizationParserInProgress(upload: TextsUploadRecord): unknown

  sprayRecomLocalizationListing(): TextsFileRecord | undefined
  checkSprayRecomLocalizationParserInProgress(): Pending
  queueSprayRecomLocalizationForParsing(upload: ToRead): unknown
  setSprayRecomLocalizationParserInProgress(upload: TextsUploadRecord): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends KnowledgeTextsMethods {}
}
