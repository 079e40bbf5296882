import type { call, DeviceTypeCode, PlotRecord, SensorCode } from '@/backend'
import {
  formatSoilMoistureData,
  getStageSpecificSensorData,
  rangeProperties,
  type OptimumRangeBand,
  type OptimumRangeStage,
} from '@/format'
import type { RangeFilter } from '../backend'

/** What a plot's readings are measured against. */
export interface OptimumBands {
  /** What the crop likes in its present stage, else what holds for any crop. */
  bands: Partial<Record<SensorCode, readonly OptimumRangeBand[]>>
  statusColors: Record<string, string>
}

/** Finds what is set for the crop, and what is set for all. */
export function rangeFilter({ crop }: PlotRecord, climaticZoneId?: string): RangeFilter {
  const orDefault = (value?: string) => ({ $in: [value, 'DEFAULT'] })
  return {
    cropIdentifier: orDefault(crop?.cropIdentifier),
    varietyIdentifier: orDefault(crop?.varietyIdentifier),
    seasonId: orDefault(crop?.season?.id),
    ageId: orDefault(crop?.age?.id),
    climaticZoneId: orDefault(climaticZoneId),
  }
}

interface Wanted {
  ask: typeof call
  plot: PlotRecord
  deviceType?: DeviceTypeCode
  filter: RangeFilter
  started?: Promise<Date | undefined>
  /** Of the air. Without them, all there are. */
  sensors?: SensorCode[]
  bothDepths: boolean
}

const sensorOfProperty = new Map(
  Object.entries(rangeProperties).map(([sensor, property]) => [property, sensor as SensorCode]),
)

/** Each of the two ways to ask adds to what is found, so that one may fail alone. */
export function askForBands({ ask, plot, deviceType, filter, started, sensors, bothDepths }: Wanted) {
  const found: OptimumBands = { bands: {}, statusColors: {} }
  const soil = plot.soil?.identifier

  const knownOfCrop = new Set<SensorCode>()

  async function add(sensor: SensorCode, crop: string | undefined, stages: OptimumRangeStage[] | undefined) {
    const bands = getStageSpecificSensorData(stages, plot.crop?.totalGDD, await started)
    const isForAny = crop === 'DEFAULT'
    if (!bands?.length || (isForAny && knownOfCrop.has(sensor))) return
    found.bands[sensor] = bands
    if (!isForAny) knownOfCrop.add(sensor)
  }

  async function loadAir() {
    const wanted = sensors && { propertyIdentifier: { $in: sensors.map((sensor) => rangeProperties[sensor]) } }
    const answer = await ask('getOptimumRangeExcelForVariety', { ...filter, ...wanted })
    Object.assign(found.statusColors, answer?.statusColors)
    for (const { cropIdentifier, propertyIdentifier, properties } of answer?.configData ?? []) {
      const sensor = sensorOfProperty.get(propertyIdentifier)
      if (sensor && properties?.length) await add(sensor, cropIdentifier, properties)
    }
  }

  async function loadSoilMoisture() {
    const where = { selectedSoil: soil, selectedDevice: deviceType }
    const answer = await ask('getSoilMoistureDataForOptimumRange', where, filter)
    Object.assign(found.statusColors, answer?.statusColors)
    for (const entry of answer?.configData ?? []) {
      const { primary, secondary } = formatSoilMoistureData(entry, deviceType, soil)
      await add('SOIL_B', entry.cropIdentifier, primary)
      if (bothDepths) await add('SOIL_C', entry.cropIdentifier, secondary)
    }
  }

  return { found, loadAir, loadSoilMoisture }
}
