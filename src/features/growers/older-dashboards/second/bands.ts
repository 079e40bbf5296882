import { call, type DeviceTypeCode, type PlotRecord, type SensorCode } from '@/backend'
import { askForBands, rangeFilter, type OptimumBands } from '@/features/growers/plot-list'
import { sensorToOptimumPropertyMap } from '@/features/growers/plot-visit'
import { gaugeBand, type OptimumRangeBand } from '@/format'
import { showError } from '@/notices'
import { hasEntitlement, hasIrrigationV2 } from '@/session'
import { inParts } from '@/ui/inParts'

/** Soil moisture has bands for each depth. */
const MOISTURE: Partial<Record<SensorCode, string>> = {
  SOIL_B: 'primary_soil_moisture',
  SOIL_C: 'secondary_soil_moisture',
}

const FOR_ALL = {
  cropIdentifier: 'DEFAULT',
  varietyIdentifier: 'DEFAULT',
  seasonId: 'DEFAULT',
  ageId: 'DEFAULT',
  climaticZoneId: 'DEFAULT',
} as const

/** What the readings of a plot are measured against; nothing where its climatic zone is not known. */
export async function loadBands(
  plot: PlotRecord,
  deviceType: DeviceTypeCode | undefined,
  meanwhile: (found: OptimumBands) => void,
): Promise<OptimumBands | null> {
  const zipcode = plot.geoCode?.zipcode
  const zone = zipcode ? await call('getClimaticZoneByZipcode', zipcode) : undefined
  if (!zone) return null
  const { found, loadAir, loadSoilMoisture } = askForBands({
    ask: call,
    plot,
    deviceType,
    filter: hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') ? FOR_ALL : rangeFilter(plot, zone._id),
    started: plot.activeCropId
      ? call('getTransplantedOnDate', plot.activeCropId).catch((error) => void showError(error))
      : undefined,
    bothDepths: true,
  })
  return inParts([loadAir(), ...(hasIrrigationV2() ? [] : [loadSoilMoisture()])], () => ({ ...found }), meanwhile)
}

export const bandsOf = (sensor: SensorCode, found?: OptimumBands | null): readonly OptimumRangeBand[] =>
  found?.bands[MOISTURE[sensor] ?? sensorToOptimumPropertyMap[sensor] ?? ''] ?? []

/** The band that a reading lies in, as it is shown. */
export const bandOf = (bands: readonly OptimumRangeBand[], shown: string) => gaugeBand(bands, parseFloat(shown))
