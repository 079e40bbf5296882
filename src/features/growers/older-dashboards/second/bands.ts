/*
 * Loads the optimum bands for a plot's readings. The zip code leads to the climatic zone, and
 * without either nothing more is asked; then air and soil moisture load side by side, and the
 * caller's callback is handed along for partial results.
 */
import { call, type DeviceTypeCode, type PlotRecord } from '@/backend'
import { askForBands, rangeFilter, type OptimumBands } from '@/features/growers/plot-list'
import { showError } from '@/notices'
import { hasEntitlement, hasIrrigationV2 } from '@/session'
import { inParts } from '@/ui/inParts'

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
  // A failed request for the transplanting date is shown and then counts as no date, so the bands
  // can still load.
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
  // With the newer irrigation, soil moisture is not asked for here.
  return inParts([loadAir(), ...(hasIrrigationV2() ? [] : [loadSoilMoisture()])], () => ({ ...found }), meanwhile)
}
