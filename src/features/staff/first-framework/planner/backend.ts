import type { StoredFile } from '@/backend'
import type { PageInfo } from '../backend'

/** A spreadsheet of activities as it was read; the newest comes first. */
export interface PlannerVersionRecord {
  _id: string
  uploadedOn: Date
  /** Came along when the properties of another set were copied. */
  updatedViaCopy?: { copiedFrom?: { propertyId?: string } }
}

type Text = string | number

/** A line of the spreadsheet. Names, descriptions and the like are keys of planner texts. */
export type PlannerActivityRow = Partial<
  Record<
    | 'DAY'
    | 'PHASE'
    | 'PRIORITY'
    | 'GDD_START'
    | 'GDD_END'
    | 'GDD_DAY'
    | 'ACTIVITY_NAME'
    | 'ACTIVITY_TYPE'
    | 'ACTIVITY_DESCRIPTION'
    | 'EQUIPMENTS_NEEDED'
    | 'TIP'
    | 'COMMENTS'
    | 'SENSORS'
    | 'PHYSIOLOGY'
    | 'ENTITLEMENT'
    | 'DISEASE_IDENTIFIER'
    | 'PEST_IDENTIFIER',
    Text
  >
>

export interface PlannerUploadRecord extends PageInfo {
  uploadedOn: Date
  uploadedBy: string
  fileName: string
}

export interface PlannerFileMethods {
  getParsedCropPlannersForVariety(of: PageInfo): PlannerVersionRecord[]
  getCropPlannerDetailsById(
    version: string,
    language: string,
  ): { planner?: PlannerActivityRow[]; locale?: Record<string, string> } | undefined
  deleteCropPlannerById(version: string): boolean
  checkCropPlannerParserInProgress(of: PageInfo): { plannerInfo?: { fileName?: string } } | false | undefined
  queueCropPlannerForParsing(upload: { awsResponse: StoredFile; plannerInfo: PlannerUploadRecord }): unknown
  setCropPlannerParserInProgress(upload: PlannerUploadRecord): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends PlannerFileMethods {}
}
