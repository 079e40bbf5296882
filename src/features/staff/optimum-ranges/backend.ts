import type { StoredFile } from '@/backend'
import type { RemoteMethods } from '@/backend/call'
import type { PropertyKeys } from '@/features/staff/propertyKeys'

/** For which property of which set ranges are meant. In the set for every crop all of it reads "DEFAULT". */
export interface RangesScope extends PropertyKeys {
  propertyIdentifier: string
  cropPropertyId: string
  isDefaultConfiguration: boolean
}

export interface RangesNames {
  cropName?: string
  varietyName?: string
  seasonName?: string
  ageName?: string
  climaticZoneName?: string
}

export interface RangesUpload extends RangesScope, RangesNames {
  awsResponse: StoredFile
  passedDate: Date
  uploadInfo: PropertyKeys & {
    uploadedOn: Date
    uploadedBy: string
    fileName: string
    propertyIdentifier: string
    cropName?: string
    varietyName?: string
  }
}

/** The ranges of one property, and the file that they were read from. */
export type RangesRecord = NonNullable<
  ReturnType<RemoteMethods['getOptimumRangeExcelForVariety']>['configData']
>[number]

/** The colour in which growers see a status. */
export interface StatusColourRecord {
  _id: string
  key: string
  colour: string
}

export interface OptimumRangeMethods {
  checkOptimumRangeExcelParserInProgress(scope: RangesScope): boolean
  queueOptimumRangeExcelForParsing(upload: RangesUpload): unknown
  setOptimumRangeExcelParserInProgress(upload: RangesUpload): unknown

  getColourCodeList(): StatusColourRecord[]
  getDistinctStatusList(): string[]
  /** Takes the place of the whole mapping. */
  storeStatusColorCodes(colours: Pick<StatusColourRecord, 'key' | 'colour'>[]): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends OptimumRangeMethods {}
}
