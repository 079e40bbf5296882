/*
 * Types what the trends pages ask of the backend and what they get back; nothing here runs. Plot
 * records share their crop and last sensor data through one base type, and the reading methods
 * share one signature, so that code can choose among them by name. The augmentation at the end
 * merges the signatures into the interface of remote methods, which ties method names to their
 * arguments and answers. An answer may be undefined, and callers have to allow for it.
 */
import type { AnalyticsDays, DeviceTypeCode, PlotRecord, Reading, SensorCode } from '@/backend'
import type { LocaleDocument } from '@/texts'
import type { DateRange } from '@/ui/dates'

export interface PlotMeta {
  /** The stage is a name, in the second crop framework an identifier. */
  crop?: { cropName?: string; cropIdentifier?: string; currentStage?: string }
  gddData?: { totalGDD?: number }
  /**
   * When the device is detached or the plot inactive, the page opens on this day instead of the
   * current ones.
   */
  lastSensorData?: { datetime?: Date }
}

/** A plot as its trends page needs it. */
export interface TrendsRecord extends PlotMeta {
  _id: string
  name: string
  /** Under which its readings are kept. */
  sensorId?: string
  /** Devices that are on it now. */
  sensorNodes?: string[]
  /**
   * A truthy entry under a code counts as a sensor being there; what the entry holds is not looked
   * at when cards are chosen.
   */
  sensorMap?: Partial<Record<SensorCode, unknown>>
  /**
   * Missing counts as inactive, because the page negates it.
   */
  isActive?: boolean
  /** A device that is gone has left its readings. */
  oldDeviceData?: unknown
  canExportData?: boolean
  updatedLocale?: LocaleDocument[]
}

/** A plot in the list from which one chooses. */
export interface TrendsPlot extends PlotMeta {
  _id: string
  name: string
  sensorId?: string
  device?: { deviceType?: DeviceTypeCode }
  isActive?: boolean
  farm?: { name?: string }
  /** Who shares it. */
  customer?: { name?: string }
  farmName?: string
}

/**
 * The range goes with days of 'CUSTOM' and is otherwise left out. Values may come as text, so the
 * cards turn them into numbers before use.
 */
export type ReadingsOfPeriod = (
  sensorId: string,
  days: AnalyticsDays,
  range?: DateRange,
) => Reading<number | string>[] | undefined

/** Raw readings, earliest first. */
export interface ReadingsMethods {
  getTemprateureAnalytics: ReadingsOfPeriod
  getHumedityAnalytics: ReadingsOfPeriod
  getAirPresureAnalytics: ReadingsOfPeriod
  getWindSpeedAnalytics: ReadingsOfPeriod
  getLuxAnalytics: ReadingsOfPeriod
  getLdrAnalytics: ReadingsOfPeriod
  getPhAnalytics: ReadingsOfPeriod
  getEcAnalytics: ReadingsOfPeriod
  getRainFallAnalytics: ReadingsOfPeriod
  getSoilMoistureBAnalytics: ReadingsOfPeriod
  getSoilMoistureCAnalytics: ReadingsOfPeriod
  getSoilMoistureDAnalytics: ReadingsOfPeriod
  getSoilMoistureEAnalytics: ReadingsOfPeriod
  getSoilTempratureAnalytics: ReadingsOfPeriod
  getLeafWetnessAnalytics: ReadingsOfPeriod
}

export interface TrendsMethods extends ReadingsMethods {
  /**
   * With a season the record is asked for that range; without one it is the plot as it is now.
   */
  getPlantationDetailsForTrends(plotId: string, season?: DateRange): TrendsRecord | undefined
  /**
   * Undefined hides the chilling cards just as false does.
   */
  isChillingHoursEnabledForPlot(plotId: string): boolean | undefined
  getPlotDeactivationDate(plotId: string): { createdOn: Date } | undefined
  'getRainFallDayAnalytics/v2'(
    sensorId: string,
    days: AnalyticsDays,
    timezone: string | undefined,
    range?: DateRange,
  ): Reading<number | string>[] | undefined
  'getGDDAnalytics/v2'(
    plotId: string,
    days: AnalyticsDays,
    range?: DateRange,
  ): { gdd: number; createdOn: Date }[] | undefined
  'getGDDAnalytics/cropV2'(
    plotId: string,
    cropId: string,
    days: AnalyticsDays,
    range?: DateRange,
  ): { actualStage?: { modGdd?: number }; datetime: Date }[] | undefined
  /** Mails the readings of a period as a file. */
  exportAnalyticReport(
    sensorId: string | undefined,
    plotId: string,
    unused: null,
    period: AnalyticsDays,
    format: 'csv' | 'xlsx',
    range?: DateRange | false | null,
    isPastData?: boolean,
  ): unknown
  getDeviceSensorAndPlotInfo(plotId: string):
    | {
        plotDetails: Pick<PlotRecord, 'name' | 'crop' | 'sensorNodes'> & { customer?: unknown }
        sensorMap?: TrendsRecord['sensorMap']
      }
    | undefined

  getTrendsPlotSelectionPageData(
    filter: { isEnterprise: true; filter: string } | null,
    isActive: boolean,
  ): { farms?: { _id: string; name?: string; plots?: TrendsPlot[] }[]; updatedLocale?: LocaleDocument[] } | undefined
  getSharedPlotsForUserV2(): TrendsPlot[] | undefined
  getAllFavouritePlotsV2(isActive: boolean): TrendsPlot[] | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends TrendsMethods {}
}
