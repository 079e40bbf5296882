import type { CropStageSpan, DeviceTypeCode, PlotCropRecord, PlotRecord } from '@/backend'
import type { IrrigationSystemDetails } from '@/features/growers/irrigation-controller'
import type { LocaleDocument, Params } from '@/texts'

/** Somebody has done it. */
export interface Completion {
  completedOn: Date
}

interface Message {
  /** Text key. */
  message?: string
  messageOptions?: Params
}

interface RainChance extends Message {
  /** The plot has no main unit, so that its forecast is less certain. */
  noMainUnitCaution?: boolean
}

/** When a radar or the weather service expects rain, as the server writes it. */
interface RainWindow {
  startTime?: string
  endTime?: string
}

interface IrrigationDecision extends Record<string, unknown> {
  message?: string
  water?: string | number
  /** Hour of the day. */
  value?: string | number | Date
  messages?: { plannerActionItem?: string }
}

/** What a disease or pest model, or the second framework's irrigation, has worked out. */
export interface AdvisoryData extends Record<string, unknown> {
  plot?: { name?: string }
  farm?: { name?: string }
  inorganicSpray?: string
  organicSpray?: string
  sprayTime?: string
  /** Of a picture of the plot's health. */
  generalHealthImage?: string
  plotId?: string
}

/** One entry of the season, planned by the crop's calendar or brought by weather, sensors and models. */
export interface PlannerActivity {
  _id: string
  ACTIVITY_TYPE?: string
  /** Of the disease or pest model. */
  identifier?: string
  /** DD-MM-YYYY */
  date?: string
  datetime?: Date
  GDD_DAY?: number
  GDD_START?: number
  GDD_END?: number
  STAGE?: string
  isDynamicActivity?: boolean
  /** Comes from a model, and is shown like what the calendar plans. */
  isDiseasePestDependentActivity?: boolean
  isLastActivity?: boolean
  completed?: Completion | false
  showNotDone?: boolean
  showDetails?: boolean
  ACTIVITY_NAME?: string
  ACTIVITY_DESCRIPTION?: string
  EQUIPMENTS_NEEDED?: string
  TIP?: string
  COMMENTS?: string
  plotId?: string
  data?: AdvisoryData
  message?: string
  rainfallChanceData?: RainChance
  rainfallChanceDataV2?: RainChance
  radarForecastData?: RainWindow
  nowcastingForecastData?: RainWindow
  postRainfallAlertData?: Message
  /** mm */
  totalRain?: number
  irrigationData?: {
    withIrrigationFramework?: boolean
    decision?: IrrigationDecision
    actualSoilMoisture?: number
    secondaryMoisture?: number
  }
  /** Entries that come later say themselves where a stage begins. */
  showStage?: boolean
  showThisActivity?: boolean
}

export interface DatedStage {
  stageName: string
  stageCode: string
  startDate: Date
  endDate: Date
}

/** Which pests one has to expect in a growth stage. */
export type PestsByStage = Record<string, { pestList?: string[] } | undefined>

export interface PlannerRecord {
  timeline?: PlannerActivity[]
  gddBasedPlanner?: boolean
  totalGDD?: number
  futureGDD?: number | boolean
  currentSeason?: boolean
  cropProperties?: {
    /** By degree days in the first framework, by dates in the second. */
    stages?: (Partial<CropStageSpan> & Partial<DatedStage>)[]
    calStagesDetails?: unknown
    pestConfiguration?: PestsByStage
  }
  cropDetails?: {
    crop?: Partial<PlotCropRecord>
    createdOn?: Date
    transplantedOn?: Date
    /** Of a season that has ended. */
    harvestDate?: Date
    hasPlanner?: boolean
  }
  seasonDetails?: { startDate?: Date }
  plotDetails?: Pick<PlotRecord, '_id' | 'name' | 'gdd' | 'seasonId'> & { crop?: Partial<PlotCropRecord> }
  farmDetails?: { name?: string }
  deviceDetails?: { deviceType?: DeviceTypeCode }
  /** Texts of the first framework's planner; documents by language in the second. */
  locale?: Record<string, string> | LocaleDocument[]
  irrigationSystemDetails?: IrrigationSystemDetails
}

/** Why a model's advice may not fit the crop. */
export interface Disclaimer {
  isModelAppliedOnSameCrop?: boolean
  modelMessageOutsideStage?: boolean
  type: 'disease' | 'pest'
}

export interface SprayRecord {
  chemicalName: string
  preHarvestInterval?: string | number
}

export interface SprayListRecord {
  cropIdentifier?: string
  /** By model; false where nothing is registered. */
  sprayList?: Record<string, { sprayDetails?: SprayRecord[] } | false>
  localizedValues?: LocaleDocument[]
}

export interface PastSeasonRecord {
  _id: string
  plotId: string
  plotName: string
  farmId: string
  farmName: string
  seasonId: string
  crop?: Partial<PlotCropRecord>
  createdOn?: Date
  harvestDate?: Date
  /** Generation of the season's planner. */
  version?: number
}

export interface CropPlannerMethods {
  getCurrentPlanner(seasonId: string): PlannerRecord | undefined
  getCurrentPlannerV2(seasonId: string): PlannerRecord | undefined
  /** What is in the planner is new no more. */
  updatePlannerVisitation(seasonId: string): unknown
  updatePlannerVisitationV2(seasonId: string): unknown
  markActivityAsComplete(activityId: string): Completion | false
  markActivityAsCompleteV2(activityId: string): Completion | false
  markActivityAsIncomplete(activityId: string): boolean
  markActivityAsIncompleteV2(activityId: string): boolean
  getCropSpecificAdvisoryForDiseasePests(
    models: { diseases: PlannerActivity[]; pests: PlannerActivity[] },
    plotId: string | undefined,
  ): Record<string, Disclaimer>
  /** The crop's pests for which something may be sprayed. */
  getPestSprayMapForCrop(cropIdentifier: string | undefined): string[]
  /** Degree days that the next 14 days will bring; 0 where nobody knows. */
  get14DaysGDDForecast(plotId: string | undefined, gdd: PlotRecord['gdd']): number | undefined
  get14DaysActivitiestV2(
    plotId: string | undefined,
    seasonId: string | undefined,
    transplantedOn: Date | undefined,
    calStagesDetails: unknown,
    stageIndex: number,
  ): { futureActivities?: PlannerActivity[]; updatedLocale?: LocaleDocument[] } | undefined
  getAllPlannerSpraysCropV2(seasonId: string): SprayListRecord | undefined
  getAllHarvestedCropForTheCustomer(
    plotId?: string,
  ): { plotCropHistoryData?: PastSeasonRecord[]; updatedLocale?: LocaleDocument[] } | undefined
  getPlotDetailsForPastHarvest(plotId: string): { customer?: string; name?: string } | undefined
  /** Mails the season's readings to the user. */
  downloadCropDataForTheCrop(
    season: Pick<PastSeasonRecord, 'plotId' | 'farmName' | 'farmId' | 'harvestDate' | 'createdOn'>,
  ): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends CropPlannerMethods {}
}
