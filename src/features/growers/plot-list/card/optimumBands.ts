import type { call, DeviceTypeCode, PlotRecord } from '@/backend'
import {
  formatSoilMoistureData,
  getConvertedSensorRange,
  getStageSpecificSensorData,
  type OptimumRangeStage,
  type StatusBand,
} from '@/format'
import { hasEntitlement } from '@/session'
import type { RangeFilter } from '../backend'

type Bands = Record<string, StatusBand[]>

/** What a plot's readings are measured against. */
export interface OptimumBands {
  /** By property: what the crop likes in its present stage, and what holds for any crop. */
  optimumRangeData: Bands
  optimumRangeDefault: Bands
  statusColors: Record<string, string>
}

/** The second crop framework judges soil moisture by its own advice on irrigation. */
export const hasIrrigationV2 = () =>
  hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') &&
  (hasEntitlement('ENABLE_CROP_V2_IRRIGATION') || hasEntitlement('ENABLE_CROP_V2_UPDATED_SMART_IRRIGATION'))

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
  /** A stage without bands leaves what is known of the crop. */
  ignoresEmpty?: boolean
}

/** Each of the two ways to ask adds to what is found, so that one may fail alone. */
export function askForBands({ ask, plot, deviceType, filter, started, properties, bothDepths, ignoresEmpty }: Wanted) {
  const found: OptimumBands = { optimumRangeData: {}, optimumRangeDefault: {}, statusColors: {} }
  const soil = plot.soil?.identifier

  async function add(property: string, crop: string | undefined, stages: OptimumRangeStage[] | undefined) {
    const bands = getStageSpecificSensorData(stages, plot.crop?.totalGDD, await started)
    if (!bands || (ignoresEmpty && !bands.length)) return
    found[crop === 'DEFAULT' ? 'optimumRangeDefault' : 'optimumRangeData'][property] = getConvertedSensorRange(bands)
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
