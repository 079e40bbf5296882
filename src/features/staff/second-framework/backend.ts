import type { CropV2Flag, CropV2MainProperties, CropV2PropertyRecord, ObjectId, StoredFile } from '@/backend'
import type { LocaleDocument } from '@/texts'

/** Which diseases and pests a crop is watched for in one growth stage. */
export interface StagePestsRecord {
  pestList: string[]
  lastUpdatedOn?: Date
}

/** All that is known of a variety of one class and type, in one season and place. */
export interface PropertySetRecord extends CropV2PropertyRecord {
  /** By the code of the growth stage. */
  pestConfiguration?: Record<string, StagePestsRecord>
  copyDetails?: { copyFromPropertyId: string; copiedOn: Date; copiedBy: string }
}

export type ParseAction = 'ADD_NEW_CROP' | 'EDIT_CROP' | 'VARIETY_ADDITION' | 'GROWTH_STAGES_UPDATE'

interface JobSubject {
  cropIdentifier?: string
  varietyIdentifier?: string
}

interface UploadInfo {
  uploadedOn: Date
  uploadedBy: string
  fileName: string
}

/** Has the backend read a stored workbook. Of the records that it carries along, the backend knows its own. */
export interface ParseJob extends JobSubject, Partial<Record<CropV2Flag, unknown>> {
  type: 'CROP_V2_VARIETY_CONFIGURATION' | 'CROP_V2_GDD_CONFIGURATION'
  awsResponse: StoredFile
  propertyId?: ObjectId
  actionItem: { action: ParseAction; passedDate: Date; parserId?: string }
  uploadInfo: UploadInfo & JobSubject & { propertyId?: string }
}

export interface PlannerParseJob {
  type: 'CROP_V2_PLANNER_UPLOAD'
  awsResponse: StoredFile
  propertyId: ObjectId
  properties: PropertySetRecord
  uploadInfo: UploadInfo & { propertyId: string }
}

/** As the backend tells of it. */
export interface RunningJob extends JobSubject {
  propertyId?: ObjectId | string
  uploadInfo?: { uploadedByName?: string; fileName?: string; uploadedOn?: Date }
}

/** Texts are keys of the crop framework. */
export interface PlannerActivityRecord {
  PERCENTAGE_DAY: number | string
  ACTIVITY_NAME?: string
  ACTIVITY_TYPE?: string
  ACTIVITY_DESCRIPTION?: string
  EQUIPMENTS_NEEDED?: string
  COMMENTS?: string
}

export interface PlannerAnswer {
  plannerAvailable: boolean
  data?: { planner?: PlannerActivityRecord[]; uploadInfo?: RunningJob['uploadInfo'] }
  signedUrl?: string
  updatedLocale?: LocaleDocument[]
}

export interface CopyRequest {
  copyFrom: string
  copyToArray: string[]
  copyPlanner: boolean
  cropIdentifier: string
  datetime: Date
}

export interface StagePestsEdit {
  propertyId: string
  stageCode: string
  pestList: string[]
  cropIdentifier: string
}

export interface CropFrameworkMethods {
  checkCropV2ParserInProgress(actions: ParseAction[]): RunningJob | undefined
  /** Answers the id of the lock. */
  setCropV2ParserInProgress(job: ParseJob): string
  queueCropV2ForParsing(job: ParseJob): unknown
  checkCropVarietyExistenceInV1(
    variety: { cropIdentifier: string; varietyIdentifier: string },
    isAddition?: true,
  ): { proceed: boolean; reason?: string }

  getCropV2Variety(propertyId: string): { configData?: PropertySetRecord; updatedLocale?: LocaleDocument[] } | undefined
  updateMainPropertiesForVariety(edit: { propertyId: string; data: CropV2MainProperties }): unknown
  isCopyInProgress(cropIdentifier: string): boolean
  copyV2VarietyProperties(request: CopyRequest): unknown

  getCropV2Planners(of: { cropPropertyId: string }): PlannerAnswer | undefined
  checkCropV2PlannerParserInProgress(of: { propertyId: string }): RunningJob | undefined
  setCropV2PlannerParserInProgress(job: PlannerParseJob): unknown
  queueCropV2PlannerForParsing(job: PlannerParseJob): unknown
  resetGrowthStages(propertyId: string): unknown

  getPestListForCrop(of: { cropIdentifier: string }): { pestIdentifier: string }[]
  setPestToStage(edit: StagePestsEdit): unknown
  deleteStagePestData(edit: StagePestsEdit): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends CropFrameworkMethods {}
}
