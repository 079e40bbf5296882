import type { CropCycleRecord, PlotRecord, SensorCode, UserProfile } from '@/backend'
import type { LocaleDocument } from '@/texts'

/** A plot in the list of its farm. */
export interface ListedPlotRecord extends PlotRecord {
  /** Other plots are copies of this one. */
  masterPlot?: boolean
  soilType?: string
}

export interface ShareUserRecord {
  _id: string
  profile?: Pick<UserProfile, 'name' | 'imageUrl'>
  mobileNo?: string
}

/** The crop's properties in the place of the plot, as the staff keep them. */
export interface PlotCropPropertiesRecord {
  _id: string
  cropIdentifier: string
  varietyIdentifier: string
  seasonId: string
  ageId: string
  climaticZoneId: string
  stages?: { stageName: string; stageStartGDD?: number }[]
}

/** How deep the two soil sensors sit, the primary one first. */
export interface SoilMoistureDepthRecord {
  depthData?: { sensorType: 'PRIMARY' | 'SECONDARY'; depthUnit: 'INCH'; depthValue: number }[]
}

export interface AttachedSensors {
  sensors?: SensorCode[]
  serialNoDataMap?: Record<string, { version?: number }>
}

/** `updatedBy` marks a season whose crop goes by names of the second framework. */
export type PastCropRecord = Omit<CropCycleRecord, 'crop'> & {
  crop: Partial<CropCycleRecord['crop']> | string
  updatedBy?: string
}

/** Managing farms and plots. Each of the other folders declares what it calls on its own. */
export interface FarmManagementMethods {
  createNewFarm(farm: { name: string; size: number; city: string }): string
  updateFarmDetails(farm: { _id: string; name: string; size: number }): boolean
  deleteFarm(farmId: string): unknown

  getPlotsInFarm(farmId: string, page: number): ListedPlotRecord[]
  updatePlotNameAndSize(plot: { _id: string; name: string; plotSize: number }): boolean
  deletePlot(plotId: string): unknown
  getSharedUserForPlot(plotId: string): ShareUserRecord[] | undefined
  userSearchByMobileNumber(text: string): ShareUserRecord[]
  userSearchByName(text: string): ShareUserRecord[]
  sharePlotWithUsers(plotId: string, users: ShareUserRecord[]): unknown

  getPlotDetailsWithLocalization(
    plotId: string,
  ): { plotDetails?: PlotRecord; updatedLocale?: LocaleDocument[] } | undefined
  getCropPropertiesForPlot(plotId: string): PlotCropPropertiesRecord | undefined
  'getSensorAttachedTodevices/v2'(plot: PlotRecord, flag: true): AttachedSensors
  detachSensorNode(plotId: string, serial: string): { sensors?: SensorCode[] }
  getCropHistoryData(cropId: string): CropCycleRecord | undefined
  getPlotCropHistory(plotId: string): { data?: PastCropRecord[]; updatedLocale?: LocaleDocument[] }
  getCurrentSoilMoistureDepth(plotId: string): SoilMoistureDepthRecord | undefined
  updateSoilMoistureDepth(depths: { primary: number; secondary: number }, plotId: string, serial: string): unknown
  checkIfGeoTagged(plotId: string): boolean
  changePlotStatus(plotId: string, isActive: boolean): unknown
  toggleWeatherAPIForPlot(plotId: string, source: { primary: string }): unknown
  /** Spelt so on the wire. */
  updateRainFallThreshould(plotId: string, threshold: number): unknown
  updateGDDValue(
    plotId: string,
    value: string | { baseTemperature: string; optimalGDD: string },
    isNew?: boolean,
  ): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends FarmManagementMethods {}
}
