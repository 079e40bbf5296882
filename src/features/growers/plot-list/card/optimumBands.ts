import type { call, DeviceTypeCode, PlotRecord } from '@/backend'
import {
  formatSoilMoistureData,
  getStageSpecificSensorData,
  type OptimumRangeBand,
  type OptimumRangeStage,
} from '@/format'
import type { RangeFilter } from '../backend'

/** What a plot's readings are measured against. */
export interface OptimumBands {
  /** By property: what the crop likes in its present stage, else what holds for any crop. */
  bands: Record<string, readonly OptimumRangeBand[] | undefined>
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
  /** Without them, all there are. */
  properties?: string[]
  bothDepths: boolean
}

/** Each of the two ways to ask adds to what is found, so that one may fail alone. */
export function askForBands({ ask, plot, deviceType, filter, started, properties, bothDepths }: Wanted) {
  const found: OptimumBands = { bands: {}, statusColors: {} }
  const soil = plot.soil?.identifier

  const knownOfCrop = new Set<string>()

  async function add(property: string, crop: string | undefined, stages: OptimumRangeStage[] | undefined) {
    const bands = getStageSpecificSensorData(stages, plot.crop?.totalGDD, await started)
    const isForAny = crop === 'DEFAULT'
    if (!bands?.length || (isForAny && knownOfCrop.has(property))) return
    found.bands[property] = bands
    if (!isForAny) knownOfCrop.add(property)
  }

  async function loadAir() {
    const wanted = properties && { propertyIdentifier: { $in: properties } }
    const answer = await ask('getOptimumRangeExcelForVariety', { ...filter, ...wanted })
    Object.assign(found.statusColors, answer?.statusColors)
    for (const { cropIdentifier, propertyIdentifier, properties } of answer?.configData ?? [])
      if (properties?.length) await add(propertyIdentifier, cropIdentifier, properties)
  }

  async function loadSoilMoisture() {
    const where = { selectedSoil: soil, selectedDevice: deviceType }
    const answer = await ask('getSoilMoistureDataForOptimumRange', where, filter)
    Object.assign(found.statusColors, answer?.statusColors)
    for (const entry of answer?.configData ?? []) {
      const { primary, secondary } = formatSoilMoistureData(entry, deviceType, soil)
      await add('primary_soil_moisture', entry.cropIdentifier, primary)
      if (bothDepths) await add('secondary_soil_moisture', entry.cropIdentifier, secondary)
    }
  }

  return { found, loadAir, loadSoilMoisture }
}
