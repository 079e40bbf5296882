/*
 * Types remote methods that several areas call, along with the records some of them answer with.
 * Nothing here runs: the signatures only tell the compiler which arguments and answers belong to
 * each method name. Because the file has imports it is a module, so the block at its end extends
 * `RemoteMethods` instead of replacing it.
 */
import type { LocaleDocument } from '@/texts'
import type { CropStageHistory, FarmRecord, PlotRecord, PlotSensorSummary } from './plot'
import type { SensorCode } from './device'

/** Methods that several areas call. */
export interface SharedMethods {
  getPlotDetails(plotId: string): PlotRecord | undefined
  getAllFarm(): FarmRecord[]
  getFarmsForUser(page?: number): FarmRecord[]
  getSharedPlotsForUser(): PlotRecord[]
  getSensorDataBySensorIds(sensorIds: string[], sensors: SensorCode[]): Record<string, PlotSensorSummary>
  getPlotCropStageHistory(
    plots: { plotId: string; varietyIdentifier?: string; activeCropId?: string; crop?: unknown; geoCode?: string }[],
  ): CropStageHistory
  /**
   * Goes by the id of a crop, while the season start below goes by the id of a plot. Both are
   * plain strings, so the compiler won't notice a mix-up.
   */
  getTransplantedOnDate(cropId: string): Date | undefined
  getActiveSeasonStartDateForPlot(plotId: string): Date | undefined
  endSeasonWithGivenEndDate(plotId: string, end: Date): unknown
  doesFarmHasMainUnit(farmId: string): boolean
  getClimaticZoneByZipcode(zipcode: string): { _id: string; name?: string } | undefined
  getCropV2LocaleForPlotCard(plot: PlotRecord): CropV2Stage
  /**
   * `irrigationData` may be an empty object, so its presence alone doesn't mean there is advice:
   * check its fields.
   */
  getV2IrrigationStatusData(
    plot: PlotRecord,
    time?: Date,
  ): { irrigationData?: IrrigationStatusRecord | Record<string, never>; rainfallChanceV2?: unknown } | null
  getTooltipDetailsFromIdentifier(identifier: string): { status: 'ON' | 'OFF' } | undefined
  addDripDetailsToPlot(details: import('./plot').DripDetails, plotId: string): unknown
  saveTransplantationDate(data: { plotId: string; transplantedOn: Date }, flag: boolean): unknown
  getCropCreatedDate(cropId: string): { createdOn?: Date } | undefined
  /** (plot id, false) or (false, id of a crop configuration). */
  getCropDurationForTransplantation(plotId: string | false, property: string | false): { duration?: number } | undefined
}

export interface CropV2Stage {
  growthStage?: { key?: string; cGDD?: number }
  updatedLocale?: LocaleDocument[]
  seasonStartLabel?: string
  totalGDD?: number
  currentStage?: string
}

/**
 * A missing `irrigationRequired` differs from `false`, which says that no water is needed.
 */
export interface IrrigationStatusRecord {
  irrigationRequired?: boolean
  datetime?: Date
  waterRequiredPerPlot?: number
  minutesToRunDripIrrigationForPlot?: number
}

declare module '@/backend/call' {
  interface RemoteMethods extends SharedMethods {}
}
