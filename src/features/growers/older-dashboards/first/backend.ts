import type { DeviceTypeCode, PlotRecord, SensorCode } from '@/backend'

export interface TimedValue {
  datetime: Date | string
  value: number | string
}

/** What a sensor reports now, with the extremes of the day. */
export interface DayReading {
  current?: number
  min?: number
  minTime?: Date
  max?: number
  maxTime?: Date
}

type SensorMap = Partial<Record<SensorCode, unknown>>

interface Signals {
  rssi?: { value?: number }[]
  lastsync?: Date
}

/** The air around a plot, its crop and its device. */
export interface PlotParameters extends Signals {
  plotDetails: PlotRecord
  sensorMap?: SensorMap
  temp?: DayReading
  hum?: DayReading
  /** In pascals. */
  pres?: DayReading
  ldr?: DayReading
  lux?: DayReading
  ec?: DayReading
  ph?: DayReading
  windSpeed?: number
  windDirection?: string
  /** All rain in millimetres. */
  rainFallHour?: number
  rainFallDay?: number
  rainFallLastSevenDays?: number
  rainFallData?: TimedValue[]
  /** Growing degree days so far. */
  totalGDD?: number
  foreCasteTList?: { value: number; date: string }[]
  actualeTList?: { value: number }[]
  etDiffrence?: number[]
  /** Devices of the first version have one battery, with a number of its own. */
  deviceVersion?: number
  battery?: number | string | { type: DeviceTypeCode; value?: number | string }[]
}

/** The soil and the leaves of a plot. Soil moisture comes as the frequency of its sensor. */
export interface SoilAndLeafParameters extends Signals {
  sensorMap?: SensorMap
  soilMoistureB?: number | string
  soilMoistureC?: number | string
  soilMoistureD?: number | string
  soilMoistureE?: number | string
  soilMoistureChartData?: (TimedValue & { sensor: SensorCode })[]
  leafWetness?: number
  leafWetnessChartData?: TimedValue[]
  soilTemp?: number
  soilTempChartData?: TimedValue[]
  battery?: { value?: number | string }[]
}

/** A band of soil moisture in centibar, as it is set for a crop. */
export interface MoistureBand {
  min: number
  max: number
  /** Key of a text that the backend sends. */
  status: string
  color?: string
}

export interface FirstDashboardMethods {
  getPlotNameById(plotId: string): { name?: string } | undefined
  getPlotParameters(plotId: string): PlotParameters | undefined
  getSoilAndLefParametersNew(plotId: string, isSoilUnit: true | null): SoilAndLeafParameters | undefined
  getEtoData(plotId: string): { forcastedETs?: { evapoTranspiration?: number; date: string }[] } | undefined
  getIrrigationAdvisory(plotId: string):
    | {
        decision?: {
          /** When to irrigate. */
          value?: Date
          water?: number
          /** Text key. */
          message?: string
          messages?: { primarySoilAdvisory?: string }
        }
        withIrrigationFramework?: boolean
      }
    | undefined
  getSoilMoistureInterpretationAndRecommendation(
    plotId: string,
    cropId?: string,
    soilIdentifier?: string,
    cropIdentifier?: string,
    varietyIdentifier?: string,
  ):
    | {
        localization?: Record<string, string>
        primarySoilMoistureStatus?: MoistureBand[]
        secondarySoilMoistureStatus?: MoistureBand[]
      }
    | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends FirstDashboardMethods {}
}
