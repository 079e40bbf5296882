/*
 * Builds the tables of bands and colours for one plot's readings. The zone and the season start
 * are fetched one after the other, because the loads depend on both; then the air and soil
 * moisture loads run together and write into the same tables. With irrigation advice the zone, the
 * season start and the soil moisture load are all skipped. The call rejects only if a preliminary
 * request fails or no load succeeds.
 */
import { call, type PlotRecord } from '@/backend'
import {
  formatSoilMoistureData,
  getConvertedSensorRange,
  getStageSpecificSensorData,
  type OptimumRangeStage,
  type StatusBand,
} from '@/format'
import { showError } from '@/notices'
import type { RangeFilter } from '../backend'

type Ranges = Record<string, StatusBand[]>

export interface RangeTables {
  /** By property: what the crop likes in its present stage, and what holds for any crop. */
  optimumRangeData: Ranges
  optimumRangeDefault: Ranges
  statusColors: Record<string, string>
  /** A part of them did not load. */
  isIncomplete?: boolean
}

/**
 * Makes new objects on each call, because the loads write into them; a shared constant would mix
 * the bands of different plots.
 */
const noRanges = (): RangeTables => ({ optimumRangeData: {}, optimumRangeDefault: {}, statusColors: {} })

const filterFor = ({ crop }: PlotRecord, climaticZoneId?: string): RangeFilter => {
  // Asks for the specific value together with the general one, which is why add has to sort the
  // entries of one answer into two tables.
  const orDefault = (value?: string) => ({ $in: [value, 'DEFAULT'] })
  return {
    cropIdentifier: orDefault(crop?.cropIdentifier),
    varietyIdentifier: orDefault(crop?.varietyIdentifier),
    seasonId: orDefault(crop?.season?.id),
    ageId: orDefault(crop?.age?.id),
    climaticZoneId: orDefault(climaticZoneId),
  }
}

/** What the plot's readings are measured against. The second framework's irrigation advice replaces soil moisture. */
export async function loadOptimumRanges(
  plot: PlotRecord,
  seasonStart: () => Promise<Date | undefined>,
  hasIrrigationAdvice: boolean,
): Promise<RangeTables> {
  const tables = noRanges()
  let climaticZoneId: string | undefined
  let transplantedOn: Date | undefined
  if (!hasIrrigationAdvice) {
    const zipcode = plot.geoCode?.zipcode
    climaticZoneId = zipcode ? (await call('getClimaticZoneByZipcode', zipcode))?._id : undefined
    // A missing zipcode also ends here, since it leaves the zone undefined. The caller gets empty
    // tables in which isIncomplete is not set.
    if (!climaticZoneId) return tables
    // Awaited before any load starts, so add can stay synchronous. A rejection here rejects the
    // whole call instead of counting as one failed load.
    transplantedOn = await seasonStart()
  }

  const filter = filterFor(plot, climaticZoneId)
  const soil = plot.soil?.identifier
  const deviceType = plot.sensorData?.deviceType
  const isSoilUnit = deviceType === 'GSM_NODE4'

  // Picks the bands for the crop's present stage from its totalGDD and season start; if none come
  // back, the property gets no entry at all.
  function add(property: string, crop: string | undefined, stages: OptimumRangeStage[] | undefined) {
    const bands = getStageSpecificSensorData(stages, plot.crop?.totalGDD, transplantedOn)
    if (bands)
      tables[crop === 'DEFAULT' ? 'optimumRangeDefault' : 'optimumRangeData'][property] = getConvertedSensorRange(bands)
  }

  async function loadAir() {
    const properties = isSoilUnit ? ['soil_temperature'] : ['temperature', 'humidity']
    const answer = await call('getOptimumRangeExcelForVariety', { ...filter, propertyIdentifier: { $in: properties } })
    Object.assign(tables.statusColors, answer?.statusColors)
    for (const { cropIdentifier, propertyIdentifier, properties } of answer?.configData ?? [])
      if (properties?.length) add(propertyIdentifier, cropIdentifier, properties)
  }

  async function loadSoilMoisture() {
    const where = { selectedSoil: soil, selectedDevice: deviceType }
    const answer = await call('getSoilMoistureDataForOptimumRange', where, filter)
    Object.assign(tables.statusColors, answer?.statusColors)
    // A missing answer or configData means no rounds, so the load succeeds without adding
    // anything.
    for (const entry of answer?.configData ?? []) {
      const { primary, secondary } = formatSoilMoistureData(entry, deviceType, soil)
      add('primary_soil_moisture', entry.cropIdentifier, primary)
      if (isSoilUnit) add('secondary_soil_moisture', entry.cropIdentifier, secondary)
    }
  }

  // The number of loads decides how a failure is treated below. With irrigation advice there is
  // one load, so its failure is thrown; with two, one failure out of two is shown and the other
  // load's tables are returned as incomplete.
  const loads = hasIrrigationAdvice ? [loadAir()] : [loadAir(), loadSoilMoisture()]
  const failures = (await Promise.allSettled(loads)).flatMap((load) =>
    load.status === 'rejected' ? [load.reason] : [],
  )
  if (failures.length === loads.length) throw failures[0]
  if (failures.length) showError(failures[0])
  return { ...tables, isIncomplete: failures.length > 0 }
}
