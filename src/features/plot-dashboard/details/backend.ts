/*
 * Types the backend methods behind the sensor details and merges them into RemoteMethods, so that
 * call checks arguments and answers. Any answer may be undefined, which callers must handle apart
 * from an empty list.
 */
import type { SensorCode } from '@/backend'
import type { DateRange } from '@/ui/dates'
import type { Reading } from '../backend'

/** Left empty by the pages of one plot. */
type Unused = null

export interface ChillingHoursAnalytics {
  chillingHours?: Reading[]
  utahModel?: Reading[]
  dynamicModel?: Reading[]
}

export interface SensorDetailsMethods {
  /** Raw readings, earliest first. */
  'dashboardV3.SensorDataInRange'(wanted: {
    /**
     * Optional, so a request can be made before the device is known.
     */
    idWasp?: string
    sensor: SensorCode
    start: Date
    end: Date
  }): Reading<number | string>[] | undefined
  'dashboardV3.getCurrentSensorData'(wanted: {
    idWasp?: string
    sensor: SensorCode
  }): Reading<number | string> | undefined
  /**
   * The range comes third; null has to fill the second place.
   */
  getVPDAnalytics(plotId: string, unused: Unused, range: DateRange): { vpd: number; createdOn: Date }[] | undefined
  /** Worked out the day after the one it is about. */
  evapotranspirationActualAnalytics(
    plotId: string,
    unused: Unused,
    range: DateRange,
  ): { createdOn: Date; actualETs?: { evapoTranspiration?: number } }[] | undefined
  /**
   * Each way of counting may be missing from the answer on its own.
   */
  getChillingHoursAnalytics(plotId: string, unused: Unused, range: DateRange): ChillingHoursAnalytics | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends SensorDetailsMethods {}
}
