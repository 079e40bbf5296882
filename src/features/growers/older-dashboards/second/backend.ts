import type { EtoForecastDay, PlotRecord, SensorCode, VpdReport } from '@/backend'
import type { IrrigationSystemDetails } from '@/features/growers/irrigation-controller'

/** In the device's own units. */
export type RawReading = number | string

export interface DayReadings {
  current?: RawReading
  min?: RawReading
  max?: RawReading
  minTime?: Date
  maxTime?: Date
}

/** All that a plot's dashboard shows of its device. */
export interface PlotParametersRecord {
  plotDetails: PlotRecord
  /** What the device measures. */
  sensorMap?: Partial<Record<SensorCode, unknown>>
  temp?: DayReadings
  hum?: DayReadings
  pres?: DayReadings
  lux?: DayReadings
  ldr?: DayReadings
  leafWetness?: RawReading
  soilTemp?: RawReading
  soilPrimary?: RawReading
  soilSecondary?: RawReading
  windSpeed?: RawReading
  /** One of sixteen points of the compass. */
  windDirection?: string
  /** mm */
  rainFallHour?: RawReading
  rainFallDay?: RawReading
  rainFallLastSevenDays?: RawReading
  /** Today comes first. */
  foreCastETList?: EtoForecastDay[]
  vpd?: VpdReport
  lastsync?: Date
  battery?: { value?: number }
  rssi?: { value?: number }
  currentStage?: string
  irrigationSystemDetails?: IrrigationSystemDetails
}

export interface MoistureStatus {
  status?: string
  color?: string
}

export interface SecondDashboardMethods {
  checkIfUserHasPlotAccess(plotId: string): boolean
  'v2/getPlotParameters'(plotId: string): PlotParametersRecord | undefined
  getVPDData(plotId: string): VpdReport | undefined
  /** The reading in centibar. */
  getSoilSensorStatusData(
    plot: PlotRecord,
    reading: number,
    depth: 'primarySoilMoistureStatus' | 'secondarySoilMoistureStatus',
  ): MoistureStatus | undefined
  /** Key of the advice's text, with the amount that it names. */
  getIrrigationAdvice(plotId: string): { message?: string; water?: number | string } | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends SecondDashboardMethods {}
}
