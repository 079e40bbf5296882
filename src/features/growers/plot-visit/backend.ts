/*
 * Describes the remote methods that a plot visit calls: their names, arguments and answers.
 * Nothing here exists at run time; the last declaration merges the methods into `RemoteMethods`,
 * which is how they become known outside. Every method may answer undefined, and most fields are
 * optional, so readers have to handle gaps at each level.
 */
import type { DeviceTypeCode, SensorCode } from '@/backend'
import type { OptimumRangeBand, OptimumRangeStage } from '@/format'

interface LastValue {
  value?: number | string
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

/**
 * The measured slot stands alone while the forecast is a list one level deeper; either can be
 * absent without the other.
 */
export interface DeltaTReport {
  actualDeltaT?: DeltaTSlot
  forecastedDeltaT?: { deltaT: DeltaTSlot[] }
}

/** A soil moisture band as the irrigation settings hold it. */
interface MoistureRange {
  /**
   * The visit gives these bands the form of the other ranges: min 0, max 10, WET becomes
   * startRange 0, endRange 10, WET.
   */
  min: number
  max: number
  status: string
}

export interface PlotVisitMethods {
  'dashboardV3.DeviceDetails'(serial?: string): { deviceType?: DeviceTypeCode; sensors?: SensorCode[] } | undefined
  'dashboardV3.BatAndRssiData'(
    sensorId?: string,
  ): { BAT?: LastValue; RSSI?: LastValue; lastSync?: { datetime?: Date } } | undefined
  'dashboardV3.getAgroZoneByZipcode'(zipcode?: string): { _id: string } | undefined
  'dashboardV3.getOptimumRangeStatusColors'(): { key: string; colour: string }[] | undefined
  'dashboardV3.getDefaultOptimumRange'():
    { propertyIdentifier: string; properties?: { ranges?: OptimumRangeBand[] } }[] | undefined
  'dashboardV3.getOptimumRangeForSensor'(wanted: {
    /**
     * Only the property and the crop are required; the rest may be unknown when asking.
     */
    propertyIdentifier: string
    cropIdentifier: string
    varietyIdentifier?: string
    ageId?: string
    seasonId?: string
    climaticZoneId?: string
  }): { properties?: OptimumRangeStage[] } | undefined
  'dashboardV3.getSmartIrrigationConfigAndAdvice'(wanted: {
    plotId: string
    deviceType?: DeviceTypeCode
    climaticZoneId?: string
  }):
    | {
        advisoryMessage?: { message?: string }
        localizedLabels?: Record<string, string>
        /**
         * A soil sensor can be absent here although the device has it; its ranges are then null.
         */
        sensorConfiguration?: { SOIL_B?: MoistureRange[]; SOIL_C?: MoistureRange[] }
      }
    | undefined
  getDeltaTData(plotId: string): DeltaTReport | undefined
}

/**
 * This extends the existing module only because the file has imports of its own; without any
 * import or export it would declare a new module instead.
 */
declare module '@/backend/call' {
  interface RemoteMethods extends PlotVisitMethods {}
}
