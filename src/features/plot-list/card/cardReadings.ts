/*
 * Gathers what the readings on one plot card are compared with: bands per property, status colours
 * and, where it applies, irrigation advice. loadCardReadings settles the climatic zone first, then
 * runs the air load beside either the soil moisture or the irrigation load. These inner functions
 * share one result object and fill it as their answers arrive, with bands passing through add. One
 * failed load still gives a partial result, while two failed loads reject the call.
 */
import type { call, IrrigationAdviceRecord, PlotRecord } from '@/backend'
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

/** What a plot's readings are measured against. */
export interface CardReadings {
  /** By property: what the crop likes in its present stage, and what holds for any crop. */
  optimumRangeData: Ranges
  optimumRangeDefault: Ranges
  statusColors: Record<string, string>
  irrigation?: IrrigationAdviceRecord
  /** A part of it did not load. */
  isIncomplete: boolean
}

interface Wanted {
  ask: typeof call
  plot: PlotRecord
  seasonStart: () => Promise<Date | undefined>
  /** The second framework advises on irrigation; soil moisture then has no ranges, and no zone counts. */
  advisesIrrigation: boolean
  showIrrigationDial: () => Promise<boolean>
}

const filterFor = ({ crop }: PlotRecord, climaticZoneId?: string): RangeFilter => {
  // Matches the plot's own value or the general entry, so one answer can bring both kinds: 'x'
  // becomes { $in: ['x', 'DEFAULT'] }. A missing value leaves DEFAULT as the only text to match.
  const orDefault = (value?: string) => ({ $in: [value, 'DEFAULT'] })
  return {
    cropIdentifier: orDefault(crop?.cropIdentifier),
    varietyIdentifier: orDefault(crop?.varietyIdentifier),
    seasonId: orDefault(crop?.season?.id),
    ageId: orDefault(crop?.age?.id),
    climaticZoneId: orDefault(climaticZoneId),
  }
}

export async function loadCardReadings({
  ask,
  plot,
  seasonStart,
  advisesIrrigation,
  showIrrigationDial,
}: Wanted): Promise<CardReadings> {
  const loaded: CardReadings = {
    optimumRangeData: {},
    optimumRangeDefault: {},
    statusColors: {},
    isIncomplete: false,
  }
  let climaticZoneId: string | undefined
  let started: Promise<Date | undefined> | undefined
  if (!advisesIrrigation) {
    const zipcode = plot.geoCode?.zipcode
    // Without a zipcode, or without a zone for it below, the empty tables go back with
    // isIncomplete false, and not even the air ranges are asked for.
    if (!zipcode) return loaded
    // Not awaited here, so it runs beside the zone request; add awaits it. With irrigation advice
    // it stays undefined and add works without a date.
    started = seasonStart()
    climaticZoneId = (await ask('getClimaticZoneByZipcode', zipcode))?._id
    if (!climaticZoneId) return loaded
  }

  const filter = filterFor(plot, climaticZoneId)
  const soil = plot.soil?.identifier
  const deviceType = plot.sensorData?.deviceType
  const isSoilUnit = deviceType === 'GSM_NODE4'

  async function add(property: string, crop: string | undefined, stages: OptimumRangeStage[] | undefined) {
    // Awaiting the shared promise here means that a failed season start rejects whichever load
    // called add.
    const bands = getStageSpecificSensorData(stages, plot.crop?.totalGDD, await started)
    // Entries marked DEFAULT go to the default table, all others to the crop's own. A second entry
    // for the same property and table replaces the first.
    if (bands)
      loaded[crop === 'DEFAULT' ? 'optimumRangeDefault' : 'optimumRangeData'][property] = getConvertedSensorRange(bands)
  }

  async function loadAir() {
    const wanted = isSoilUnit ? ['soil_temperature'] : ['temperature', 'humidity']
    const answer = await ask('getOptimumRangeExcelForVariety', { ...filter, propertyIdentifier: { $in: wanted } })
    // Object.assign skips undefined, so a missing answer adds no colours. Both range loads merge
    // into this object, and for an equal key the later answer wins.
    Object.assign(loaded.statusColors, answer?.statusColors)
    for (const { cropIdentifier, propertyIdentifier, properties } of answer?.configData ?? [])
      if (properties?.length) await add(propertyIdentifier, cropIdentifier, properties)
  }

  async function loadSoilMoisture() {
    const where = { selectedSoil: soil, selectedDevice: deviceType }
    const answer = await ask('getSoilMoistureDataForOptimumRange', where, filter)
    Object.assign(loaded.statusColors, answer?.statusColors)
    for (const entry of answer?.configData ?? []) {
      const { primary, secondary } = formatSoilMoistureData(entry, deviceType, soil)
      await add('primary_soil_moisture', entry.cropIdentifier, primary)
      if (isSoilUnit) await add('secondary_soil_moisture', entry.cropIdentifier, secondary)
    }
  }

  async function loadIrrigation() {
    // The status is requested only after the dial is confirmed; a plot without one ends here,
    // which does not count as a failure.
    if (!(await showIrrigationDial())) return
    const advice = (await ask('getV2IrrigationStatusData', plot))?.irrigationData
    // Without a time nothing has been worked out yet.
    if (advice?.datetime) loaded.irrigation = advice
  }

  // allSettled waits for both loads, so the failure of one does not throw away what the other has
  // stored.
  const parts = await Promise.allSettled([loadAir(), advisesIrrigation ? loadIrrigation() : loadSoilMoisture()])
  const failures = parts.flatMap((part) => (part.status === 'rejected' ? [part.reason] : []))
  // There are two parts in either mode. Two failures throw the first reason; a single one is shown
  // as a notice and sets isIncomplete.
  if (failures.length === parts.length) throw failures[0]
  if (failures.length) showError(failures[0])
  return { ...loaded, isIncomplete: failures.length > 0 }
}
