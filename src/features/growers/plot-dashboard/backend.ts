import type { DeviceTypeCode, SensorCode } from '@/backend'
import type { OptimumRangeBand, OptimumRangeStage } from '@/format'

export interface Reading<Value = number> {
  value: Value
  datetime: Date
}

interface LastValue {
  value?: number | string | null
  lastSync?: Date
}

type SpraySuits = 'YES' | 'MAYBE' | 'NO'

/** An hour in which one might spray. */
export interface DeltaTSlot {
  /** "YYYY-MM-DD HH:mm" on the farm's clock. */
  time: string
  /** "HH:mm" */
  showTime?: string
  /** Of the present hour, which was measured. */
  isActual?: boolean
  createdOn?: Date
  deltaT: number
  deltaTStatus?: SpraySuits
  rainFallStatus?: SpraySuits
  windSpeedStatus?: SpraySuits
  sprayStatus?: SpraySuits
  /** In place of `sprayStatus` in older data. */
  isSprayable?: boolean
}

export interface DeltaTReport {
  actualDeltaT?: DeltaTSlot
  forecastedDeltaT?: { deltaT: DeltaTSlot[] }
}

export interface VpdReport {
  actualVPD?: { vpd: number; createdOn: Date }
  /** Hour by hour; `time` as "YYYY-MM-DD HH:mm" on the farm's clock. */
  forecastedVPD?: { vpd: { time: string; showTime?: string; vpd: number }[] }
}

/** Today comes first. */
export interface EtoForecastDay {
  date: string
  evapoTranspiration?: number
}

export interface ChillingHoursSummary {
  total?: number
  requiredChillingHours?: number
  utahModel?: { current?: number; cumulative?: number }
  dynamicModel?: { current?: number; cumulative?: number }
  createdOn?: Date
  silverTipStart?: Date
  silverTipEnd?: Date
  chillingHoursCalculating?: boolean
}

export interface RainSummary {
  latestData?: Reading
  last24Hours?: { value: number }
  last7Days?: { value: number }
}

/** A soil moisture band as the irrigation settings hold it. */
interface MoistureRange {
  min: number
  max: number
  status: string
}

export interface PlotDashboardMethods {
  'dashboardV3.DeviceDetails'(serial?: string): { deviceType?: DeviceTypeCode; sensors?: SensorCode[] } | undefined
  'dashboardV3.BatAndRssiData'(
    sensorId?: string,
  ): { BAT?: LastValue; RSSI?: LastValue; lastSync?: { datetime?: Date } } | undefined
  'dashboardV3.getAgroZoneByZipcode'(zipcode?: string): { _id: string } | undefined
  'dashboardV3.getOptimumRangeStatusColors'(): { key: string; colour: string }[] | undefined
  'dashboardV3.getDefaultOptimumRange'():
    { propertyIdentifier: string; properties?: { ranges?: OptimumRangeBand[] } }[] | undefined
  'dashboardV3.getOptimumRangeForSensor'(wanted: {
    propertyIdentifier: string
    cropIdentifier: string
    varietyIdentifier?: string
    ageId?: string
    seasonId?: string
    climaticZoneId?: string
  }): { properties?: OptimumRangeStage[] } | null | undefined
  'dashboardV3.getSmartIrrigationConfigAndAdvice'(wanted: {
    plotId: string
    deviceType?: DeviceTypeCode
    climaticZoneId?: string
  }):
    | {
        advisoryMessage?: { message?: string }
        localizedLabels?: Record<string, string>
        sensorConfiguration?: { SOIL_B?: MoistureRange[]; SOIL_C?: MoistureRange[] }
      }
    | undefined
  getDeltaTData(plotId: string): DeltaTReport | undefined

  /** Raw readings, latest first. */
  'dashboardV3.SensorData'(wanted: { idWasp?: string; sensor: SensorCode }): Reading<number | string>[] | undefined
  'dashboardV3.WVLastData'(sensorId?: string): Reading<string> | undefined
  'dashboardV3.getPLV2CumulativeData'(sensorId?: string): RainSummary | undefined
  'dashboardV3.getVPDData'(sensorId?: string): VpdReport | undefined
  'dashboardV3.getETOData'(sensorId?: string): EtoForecastDay[] | undefined
  'dashboardV3.isChillingHoursEnabledForPlotCHCard'(plotId: string): boolean
  getChillingHours(plotId: string): ChillingHoursSummary | undefined
  'dashboardV3.getCropStageForPlot'(plotId: string): import('@/backend').CropV2Stage | undefined
  updateKcValue(plotId: string, kc: string | number): unknown
  /** Counts how often a user has met something new. */
  updateDiseaseTabAnimationCount(
    counter: 'diseasePestAnimationCount' | 'smartIrrigationBadgeCount',
    count: number,
  ): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends PlotDashboardMethods {}
}
