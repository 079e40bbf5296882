import type { DeviceTypeCode, ObjectId, PlotCropRecord, PlotRecord } from '@/backend'
import type { OptimumRangeStage, SoilMoistureEntry } from '@/format'

type Options = Record<string, string | number>

interface MessageWithOptions {
  message: string
  messageOptions?: Options
}

/** One activity of the crop planner, or what an item of the second crop framework tells. */
export interface PlannerActivityItem {
  ACTIVITY_TYPE?: string
  ACTIVITY_NAME?: string
  /** Follows from weather or risk, not from the crop's calendar. */
  isDynamicActivity?: boolean
  /** Of a disease or pest model. */
  identifier?: string
  data?: { pestName?: string | Record<string, string>; message?: string } & Partial<
    Record<'amountOfWater' | 'plotSize' | 'minute' | 'hours' | 'second', string | number>
  >
  message?: string
  /** mm */
  totalRain?: number
  time?: string
  rainfallChanceData?: MessageWithOptions
  rainfallChanceDataV2?: MessageWithOptions
  postRainfallAlertData?: MessageWithOptions
}

/** Something to do or to know on a plot today. */
export interface ActionableItem {
  type: string
  message?: string
  messageOptions?: Options
  /** The message is an advice text of the irrigation service. */
  withIrrigationFramework?: boolean
  plannerData?: PlannerActivityItem[]
}

type Texts = Record<string, string>
type ItemsByPlot = Record<string, ActionableItem[]>

export type ServerTexts = { plannerLocale?: Texts; smartIrrigationLocale?: Texts }

type AnyOf = string | { $in: (string | undefined)[] }

/** In the second crop framework all are "DEFAULT". */
export type RangeFilter = Record<
  'cropIdentifier' | 'varietyIdentifier' | 'seasonId' | 'ageId' | 'climaticZoneId',
  AnyOf | 'DEFAULT'
>

type StatusColors = Record<string, string>

export interface Finances {
  EXPENSE?: number
  REVENUE?: number
}

export interface PlotListMethods {
  getKirvoFarmsPlotSpecificExpenseAndRevenue(plotIds: string[]): Record<string, Finances>
  getKirvoFreshCrops(): string[]
  enrollCustomerInKirvoFresh(): unknown
  getPausedDevicesCountForCustomer(): number
  removeSharedPlotForUser(plotId: string): unknown

  checkIfPlannerExists(cropIds: string[]): { plotId: string }[]
  /** The day as "DD-MM-YYYY". */
  getPlannerTaskForDemoCustomer(
    cropIds: string[],
    day: string,
  ): { plannerLocale?: Texts; filteredNotifications?: Record<string, PlannerActivityItem[]> }
  /** Activities that are new since the last visit, by season. */
  getDashboardPlannerActivitiesCounts(seasonIds: (string | undefined)[]): Record<string, number>
  /** Names of the previous, the present and the next stages. */
  getPlotCropStageMap(
    plots: {
      plotId: string
      varietyIdentifier?: string
      activeCropId?: string
      crop: PlotCropRecord
      geoCode?: string
    }[],
  ): Record<string, string[]>
  /** Which of the crops still lack the day on which their season began. */
  plotSelectTransplantation(cropIds: string[]): string[]
  getActionableNotificationByPlotIds(plotIds: string[]): ServerTexts & { filteredNotifications?: ItemsByPlot }
  /** The items stand under the ids of the plots, beside the texts. */
  getActionableNotificationByPlotIdsV2(plots: PlotRecord[]): ServerTexts & { [plotId: string]: unknown }

  /** Without `propertyIdentifier`, of all properties. */
  getOptimumRangeExcelForVariety(filter: RangeFilter & { propertyIdentifier?: AnyOf }): {
    statusColors?: StatusColors
    configData?: {
      cropIdentifier: string
      propertyIdentifier: string
      properties?: OptimumRangeStage[]
      /** They hold in every stage. */
      isDefault?: boolean
      uploadInfo?: { fileName?: string; uploadedByName?: string; email?: string; uploadedOn?: Date; signedURL?: string }
    }[]
  }
  getSoilMoistureDataForOptimumRange(
    where: { selectedSoil?: string; selectedDevice?: DeviceTypeCode },
    filter: RangeFilter,
  ): { statusColors?: StatusColors; configData?: SoilMoistureEntry[] }
}

/** A crop has entered a new growth stage, and nobody has seen it yet. */
export interface CropStageChangeRecord {
  _id: string
  plotId: string
  plotName: string
  cropIdentifier: string
  previousStage: string
  currentStage: string
  days?: number
}

export interface StageChangeMethods {
  getCropStageGrowthChangeData(): CropStageChangeRecord[]
  /** Marks changes as seen. */
  updateCropStageGrowthChangeData(ids: ObjectId[]): unknown
}

/** The list of those who have many farms. */
export interface EnterpriseListMethods {
  getCustomerMainUnitFarms(): string[]
  getAllFavouritePlots(): PlotRecord[]
  getFarmsForEnterPrise(): { _id: string; name?: string }[]
  getPlotsForFarmEnterPrise(farmId: string): PlotRecord[]
  atLeastOneOfCustomerPlotsHasDeviceAttached(): boolean
  toggleFavourite(plotId: string): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends PlotListMethods, StageChangeMethods, EnterpriseListMethods {}
}
