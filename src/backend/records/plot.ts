import type { DeviceTypeCode, SensorCode } from './device'

export interface DripDetails {
  emitterSpacing: number
  lateralSpacing: number
  emitterCount: number
  efficiency: number
  flowRate: number
}

export interface PlotCropRecord {
  cropIdentifier: string
  cropName?: string
  varietyIdentifier?: string
  varietyName?: string
  season?: { id?: string; name?: string }
  age?: { id?: string; name?: string }
  totalGDD?: number
  /** In framework V2 the configuration the crop was planted with. */
  propertyId?: string | { _str: string }
  ageMin?: string | number
  ageMax?: string | number
  varietyClass?: string
  varietyType?: string
  /** Minutes. */
  dripTime?: number
  dripDetails?: DripDetails
}

export interface PlotRecord {
  _id: string
  name: string
  /** The owner's id; on plots shared with the user, a list that holds the owner's record. */
  customer?: string | { _id: string; name: string }[]
  farm?: { name: string }[]
  farmId?: string
  plotSize?: number
  isActive?: boolean
  activeCropId?: string
  /** Id of the current crop cycle. */
  seasonId?: string
  /** Telemetry is stored under this id. */
  sensorId?: string
  /** Serial numbers of the devices on the plot. */
  sensorNodes?: string[]
  crop?: PlotCropRecord
  soil?: { identifier?: string; type?: string }
  cultivationType?: 'OPEN_CULTIVATION' | 'PROTECTED_CULTIVATION'
  forecast?: { primary?: string }
  properties?: { forcastedRainFallThreshould?: number }
  gdd?: { baseTemperature: number; optimalGDD: number }
  KC?: { value?: number | string }
  geoCode?: { zipcode?: string; country?: string; state?: string; district?: string; elevation?: number }
  elevation?: number
  latitude?: number
  /** Spelt so on the wire. */
  longnitude?: number
  masterPlotId?: string
  isFavourited?: boolean
  dripDetails?: DripDetails

  /** Added by the pages that hold the record. */
  farmName?: string
  sensorData?: PlotSensorSummary
  /** Nobody knows yet what its device has measured. */
  isUnread?: boolean
  climaticZoneId?: string
  transplantedOn?: Date
}

export interface SensorReading {
  sensor: SensorCode
  /** In the device's own units: soil moisture is a frequency. */
  value: number | string
}

export interface PlotSensorSummary {
  deviceType?: DeviceTypeCode
  /** Of the device's protocol. */
  version?: number
  lastsync?: Date
  battery?: number
  sensorSpecificData?: SensorReading[]
}

export interface CropStageSpan {
  stageName: string
  stageStartGDD: number
  stageEndGDD: number
}

export interface CropStageHistory {
  cropStagesMap: Record<string, CropStageSpan[]>
  plotGDDMap: Record<string, number>
}

export interface FarmRecord {
  _id: string
  name: string
  city?: string
  size?: number
  plots?: PlotRecord[]
}
