import type { StoredFile } from '@/backend'
import type { LocaleDocument } from '@/texts'
import type { Threshold, Weight } from './models/parameters'

export const PEST_TYPES = ['FUNGAL', 'BACTERIAL', 'VIRAL', 'INSECTS', 'OTHER'] as const
export type PestType = (typeof PEST_TYPES)[number]

export interface ModelImage {
  url: string
}

/** One disease or pest of a crop: when it is active, and how much each condition counts. */
export interface PestModelRecord {
  pestIdentifier: string
  cropIdentifier: string
  /** Keys of texts that come along with the record. */
  name: string
  description: string
  pestCategory: PestType
  images: ModelImage[]
  defaultMonitoringInterval: number
  /** The general chemical configuration has been uploaded. */
  genericSprayUploaded: boolean
  sensors: Record<Threshold, number>
  weightage: Record<Weight, number>
}

export type PestModelEntry = { _id: string } & Pick<
  PestModelRecord,
  'pestIdentifier' | 'name' | 'description' | 'pestCategory' | 'images' | 'genericSprayUploaded'
>

/** The English texts of a new model. */
export interface ModelText {
  lang: 'en'
  type: 'PEST_MODEL_NAME' | 'PEST_MODEL_DESCRIPTION'
  value: string
  key: string
}
export type NewPestModel = PestModelRecord & { localisation: ModelText[] }

/** One section's change of a model. */
export type PestModelEdit =
  | { localeUpdate: true; key: string; value: string }
  | { images?: ModelImage[]; defaultMonitoringInterval: number }
  | Pick<PestModelRecord, 'sensors' | 'weightage'>

interface PestModelMethods {
  getPestModel(pestIdentifier: string): { model?: PestModelRecord; updatedLocale?: LocaleDocument[] } | undefined
  getPestModelLists(of: {
    cropIdentifier: string
    projectFields: true
  }): { pests?: PestModelEntry[]; updatedLocale?: LocaleDocument[] } | undefined
  submitPestModel(model: NewPestModel): { result: boolean; message?: string }
  saveEditedPestModel(edit: { data: PestModelEdit; pestIdentifier: string }): unknown
}

/** Weightages from the lowest to the highest that stand for one level of risk. */
export interface RiskCategoryRecord {
  _id: string
  riskLevel: string
  thresholdMin: number
  thresholdMax: number
}

export interface MonitoringIntervalRecord {
  /** Code of a growth stage. */
  growthStageName: string
  pestMonitoringInterval: number
}

export interface MonitoringWindowRecord {
  cropIdentifier: string
  cropName: string
  startWindow: number
  stopWindow: number
}

interface MonitoringMethods {
  getRiskCategory(): RiskCategoryRecord[]
  updateRiskCategory(categories: RiskCategoryRecord[]): unknown

  getMonitoringIntervals(cropIdentifier: string): Partial<Record<PestType, MonitoringIntervalRecord[]>> | undefined
  getStageGrowthCode(cropIdentifier: string): string[] | undefined
  /** False when the stage has this interval already. */
  addNewPestMonitoringInterval(
    interval: MonitoringIntervalRecord & { pestType: string; crop: string },
    action: 'added' | 'updated',
    before: number | undefined,
    time: string,
  ): boolean

  getMonitoringWindows(): MonitoringWindowRecord[] | undefined
  /** False when the crop has a window already. */
  addNewPestMonitoringWindow(window: { newValue: MonitoringWindowRecord }): boolean
  updatePestMonitoringWindow(window: { oldValue?: MonitoringWindowRecord; newValue: MonitoringWindowRecord }): boolean
}

export interface SprayUploadInfo {
  uploadedOn: Date
  cropIdentifier: string
  uploadedBy: string
  pestIdentifier: string
  country?: string
  customerId?: string
  fileName: string
}

export interface SprayUploadRecord {
  awsResponse: StoredFile
  uploadInfo: SprayUploadInfo
}

/** A file of recommended chemicals that the backend has read. */
export interface SprayConfigRecord {
  _id: string
  status: 'ACTIVE' | 'DEACTIVE'
  /** Of a general one. */
  country?: string
  /** For whom a special one is. */
  customer?: { _id?: string; name?: string }[]
  parsedOn: Date
  uploadInfo: SprayUploadInfo & { uploadedByName?: string; awsResponse?: StoredFile }
}

interface SprayMethods {
  getPestDetails(of: { pestIdentifier: string }): Pick<PestModelRecord, 'pestIdentifier' | 'cropIdentifier'> | undefined
  getPestSprayConfigList(of: { pestIdentifier: string; customerList: boolean }): SprayConfigRecord[] | undefined
  /** The file that is being read; nothing when none is. */
  getCropV2SprayUploadParserDetail(of: {
    cropIdentifier: string
    pestIdentifier: string
    customerList: boolean
  }): { uploadInfo?: { uploadedByName?: string; fileName?: string } } | undefined
  deactivateSprayConfig(change: { configId: string; status: SprayConfigRecord['status'] }): unknown
  removeCropv2SprayConfig(config: { uploadInfo: SprayConfigRecord['uploadInfo'] }): unknown
  getCropV2CountryList(search: { queryName: string }): string[] | undefined
  queueCropV2SprayRecommendationExcelForParsing(upload: SprayUploadRecord): unknown
  setCropV2SprayRecommendationExcelParserInProgress(upload: SprayUploadRecord): unknown
}

export interface ModelAdministrationMethods extends PestModelMethods, MonitoringMethods, SprayMethods {}

declare module '@/backend/call' {
  interface RemoteMethods extends ModelAdministrationMethods {}
}
