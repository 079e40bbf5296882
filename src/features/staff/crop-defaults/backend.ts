/*
 * Types the backend calls through which staff keep the defaults of crops: icons, season starts,
 * root zones, irrigation cutoffs, drip data and soil moisture contributions. The records are what
 * the lists give back and, for the most part, also what the saving calls take. Further calls
 * trigger the pest model and pass on an uploaded file of texts. The merge into `RemoteMethods` at
 * the end makes all of them known to `call`.
 */
import type { LocaleDocument } from '@/texts'
import type { DripDetails, StoredFile } from '@/backend'

export interface StageIconRecord {
  /** "KIRVO_CROP_STAGE_…" */
  stageName: string
  /**
   * May be missing, as `storeCropStageDetail` takes no path; `editStageDetail` is the call that
   * sets one.
   */
  stageIconPath?: string
}

export interface CropIconRecord {
  cropIdentifier: string
  iconUrl?: string
}

export interface SeasonStartRecord {
  /** The identifier of the crop. */
  cropName: string
  /**
   * This exact spelling travels to and from the backend, so it can't be changed here alone.
   */
  seasonStartDateIdentiifier: string
}

export interface RootZoneRecord {
  /** The identifier of the crop. */
  cropName: string
  /** cm, as typed. */
  rootZoneDepth: number | string
}

export interface IrrigationCutoffRecord {
  cropIdentifier: string
  irrigationCutoffValue: number
}

export interface DripInformationRecord extends DripDetails {
  cropIdentifier: string
  /**
   * Stored with the record, unlike the name beside an irrigation cutoff, which is looked up from
   * the identifier.
   */
  cropName: string
}

export interface DripTimeRecord {
  cropIdentifier: string
  cropName: string
  /** Minutes. */
  dripTime: number
}

export interface MoistureBand {
  /** %. */
  min: number
  /**
   * Either a number or the word `ABOVE`, so narrow the type before calculating with it.
   */
  max: number | 'ABOVE'
  contribution: number
}

export interface SoilContributionRecord {
  soilIdentifier: string
  soil: string
  moistureInformation: MoistureBand[]
}

export interface CropTriggerRecord {
  cropIdentifier: string
  triggeredOn?: Date
}

export interface FrameworkTextsJob {
  awsResponse: StoredFile
  passedDate: Date
  uploadInfo: { uploadedOn: Date; uploadedBy: string; fileName: string }
}

interface FrameworkTextsFile {
  fileName?: string
  uploadedByName?: string
  email?: string
  uploadedOn?: Date
  signedURL?: string
}

/**
 * Tells the backend whether the record is new. `addIrrigationCutoff` takes no mode but carries a
 * `flag` with other words, `added` and `updated`, inside its record.
 */
type SaveMode = 'add' | 'update'
/**
 * Both the answer and the list in it may be missing, so callers reach the list with `?.`.
 */
type Localized<T> = (T & { updatedLocale?: LocaleDocument[] }) | undefined

/**
 * The signatures name the bare answer; callers get it by awaiting `call`.
 */
export interface CropSettingsMethods {
  getStageList(): Localized<{ stages?: StageIconRecord[] }>
  /** Takes the part after "KIRVO_CROP_STAGE_". */
  storeCropStageDetail(stage: { stageName: string }): unknown
  editStageDetail(stage: { stageName: string; stageIconPath: string }): unknown

  getCropConfigList(): Localized<{ cropConfigList?: CropIconRecord[] }>
  /**
   * `Required` demands the icon's address on saving, although a listed record may lack it.
   */
  storeCropIconDetail(icon: Required<CropIconRecord>): unknown

  /** The following two take the place of what the crop had. */
  storeSeasonStartDateDetail(start: SeasonStartRecord): unknown
  storeCropRootZoneDetail(zone: RootZoneRecord): unknown
  getSeasonStartDateList(): Localized<{ seasonStartDateData?: SeasonStartRecord[] }>
  getRootZoneList(): Localized<{ cropRootZoneData?: RootZoneRecord[] }>

  irrigationCutoffData(): Localized<{ data?: IrrigationCutoffRecord[] }>
  /** Answers with words about the success, or with a refusal. */
  addIrrigationCutoff(
    cutoff: IrrigationCutoffRecord & { flag: 'added' | 'updated' },
  ): string | { error: string } | undefined

  getDripSystemInformationRecords(): DripInformationRecord[]
  addDripSystemInformation(record: DripInformationRecord, mode: SaveMode): unknown
  getDripTimeInformationRecords(): DripTimeRecord[]
  addDripTimeInformation(record: DripTimeRecord, mode: SaveMode): unknown
  getAllSoilMoistureContributionInfoRecords(): SoilContributionRecord[]
  addSoilMoistureContributionInfoRecord(record: SoilContributionRecord, mode: SaveMode): unknown

  getCropWiseTriggeredData(): Localized<{ cropWiseTriggeredData?: CropTriggerRecord[] }>
  triggerPestModel(crop: { cropName: string; cropIdentifier: string }): unknown

  checkCropV2LocalizationParserInProgress(): boolean
  cropV2LocalizationListing(): { uploadInfo?: FrameworkTextsFile } | undefined
  queueCropV2LocalizationForParsing(job: FrameworkTextsJob): unknown
  setCropV2LocalizationParserInProgress(job: FrameworkTextsJob): unknown
  /** Mails the texts that are missing to whoever asks. */
  queueCropV2LocalizationMissingKeyValues(): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends CropSettingsMethods {}
}
