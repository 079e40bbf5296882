/*
 * Types the remote methods behind the plot dashboard and merges them into `RemoteMethods`, leaving
 * nothing at run time. Most results may be `undefined`, which callers have to handle:
 * `loadExtremes`, for one, rejects when no readings come.
 */
import type { ChillingHoursSummary, EtoForecastDay, Reading, SensorCode, VpdReport } from '@/backend'

export interface RainSummary {
  latestData?: Reading
  last24Hours?: { value: number }
  last7Days?: { value: number }
}

export interface PlotDashboardMethods {
  /** Raw readings, latest first. */
  'dashboardV3.SensorData'(wanted: { idWasp?: string; sensor: SensorCode }): Reading<number | string>[] | undefined
  'dashboardV3.WVLastData'(sensorId?: string): Reading<string> | undefined
  'dashboardV3.getPLV2CumulativeData'(sensorId?: string): RainSummary | undefined
  'dashboardV3.getVPDData'(sensorId?: string): VpdReport | undefined
  'dashboardV3.getETOData'(sensorId?: string): EtoForecastDay[] | undefined
  'dashboardV3.isChillingHoursEnabledForPlotCHCard'(plotId: string): boolean
  /**
   * `createDetails` turns a missing summary into an empty object.
   */
  getChillingHours(plotId: string): ChillingHoursSummary | undefined
  'dashboardV3.getCropStageForPlot'(plotId: string): import('@/backend').CropV2Stage | undefined
  /** Counts how often a user has met something new. */
  updateDiseaseTabAnimationCount(
    counter: 'diseasePestAnimationCount' | 'smartIrrigationBadgeCount',
    count: number,
  ): unknown
}

/**
 * Declaration merging adds to the interface of that module, so a method name declared elsewhere
 * too must have an identical type.
 */
declare module '@/backend/call' {
  interface RemoteMethods extends PlotDashboardMethods {}
}
