/*
 * Types the remote methods behind the sensor details and merges them into `RemoteMethods`. The
 * analytics methods take a number of days and a range; the loaders of the details pass `null` for
 * the days and give the range.
 */
import type { AnalyticsDays, Reading, SensorCode } from '@/backend'
import type { DateRange } from '@/ui/dates'

/**
 * Each list may be missing, and so may the whole answer, which `chillingTrends` replaces with an
 * empty object.
 */
export interface ChillingHoursAnalytics {
  chillingHours?: Reading[]
  utahModel?: Reading[]
  dynamicModel?: Reading[]
  requiredChillingHours?: number
}

export interface SensorDetailsMethods {
  /** Raw readings, earliest first. */
  'dashboardV3.SensorDataInRange'(wanted: {
    /**
     * `loadReadings` fills this with the plot's `sensorId`, which may be undefined.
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
  getVPDAnalytics(
    plotId: string,
    days: AnalyticsDays,
    range?: DateRange,
  ): { vpd: number; createdOn: Date }[] | undefined
  /** Worked out the day after the one it is about. */
  evapotranspirationActualAnalytics(
    plotId: string,
    days: AnalyticsDays,
    range?: DateRange,
  ): { createdOn: Date; actualETs?: { evapoTranspiration?: number } }[] | undefined
  getChillingHoursAnalytics(plotId: string, days: AnalyticsDays, range?: DateRange): ChillingHoursAnalytics | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends SensorDetailsMethods {}
}
