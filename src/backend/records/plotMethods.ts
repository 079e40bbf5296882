import type { SensorCode } from './device'
import type { FarmRecord, PlotRecord, PlotSensorSummary } from './plot'

/** Farms and plots as several areas ask for them. */
export interface PlotMethods {
  /** With their plots. */
  getAllFarm(): FarmRecord[]
  /** All of them, or the ten of a page that counts from 0. */
  getFarmsForUser(page?: number): FarmRecord[]
  getPlotDetails(plotId: string): PlotRecord | undefined
  getSharedPlotsForUser(): PlotRecord[]
  /** The latest readings of devices, by their serial number. */
  getSensorDataBySensorIds(sensorIds: string[], sensors: SensorCode[]): Record<string, PlotSensorSummary>
  /** Whether a weather station stands on one of the farm's plots. */
  doesFarmHasMainUnit(farmId: string): boolean
  /** How much the crop drinks compared with a meadow. */
  updateKcValue(plotId: string, kc: string | number): unknown
  getClimaticZoneByZipcode(zipcode: string): { _id: string; name?: string } | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends PlotMethods {}
}
