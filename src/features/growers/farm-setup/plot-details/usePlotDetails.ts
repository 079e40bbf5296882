import { computed, shallowRef, watch } from 'vue'
import { call, type CropCycleRecord, type PlotRecord } from '@/backend'
import { hasDevice } from '@/format'
import { currentRoute, hasEntitlement } from '@/session'
import { useLoad } from '@/ui/useLoad'
import { firstFrameworkPath, secondFrameworkPath } from './cropPropertiesPath'

const usesV2 = () => hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')

async function fetchPlot(plotId: string): Promise<PlotRecord> {
  const plot = usesV2()
    ? (await call('getPlotDetailsWithLocalization', plotId))?.plotDetails
    : await call('getPlotDetails', plotId)
  if (!plot) throw new Error('There is no such plot')
  return plot
}

/** Everything the service keeps about one plot. The plot comes first, what belongs to it follows side by side. */
export function usePlotDetails(plotId: string) {
  // The page was opened anew from the crop addition: the visit before it is where one came from.
  if (currentRoute()?.query.from === 'cropAddition') window.history.go(-2)

  const plot = shallowRef<PlotRecord>()
  const loaded = useLoad(() => fetchPlot(plotId))

  /** What is asked for once the plot is known, and again whenever the plot was loaded anew. */
  const parts: (() => unknown)[] = []
  function part<T>(load: (plot: PlotRecord) => Promise<T> | undefined, quiet = false) {
    const question = useLoad(() => (plot.value ? load(plot.value) : undefined), [], { quiet })
    parts.push(question.reload)
    return question
  }

  const sensors = part((plot) => call('getSensorAttachedTodevices/v2', plot, true))
  const cycle = part(({ activeCropId }) => (activeCropId ? call('getCropHistoryData', activeCropId) : undefined))
  const depth = part((plot) => (hasDevice(plot) ? call('getCurrentSoilMoistureDepth', plotId) : undefined), true)
  const outline = part((plot) =>
    hasEntitlement('ENABLE_FARM_HEALTH_SATELLITE_VIEW') && hasDevice(plot)
      ? call('checkIfGeoTagged', plotId)
      : undefined,
  )
  const zone = part(({ geoCode }) => (usesV2() ? undefined : call('getClimaticZoneByZipcode', geoCode?.zipcode ?? '')))
  const properties = useLoad(
    () => (zone.data.value && plot.value?.crop ? call('getCropPropertiesForPlot', plotId) : undefined),
    [zone.data],
    { quiet: true },
  )

  watch(loaded.data, (record) => {
    if (!record) return
    plot.value = record
    parts.forEach((load) => load())
  })

  return {
    plot,
    state: loaded.state,
    /** Shows at once what the backend has just taken. */
    change(change: Partial<PlotRecord>, ofCycle: Partial<CropCycleRecord> = {}) {
      if (plot.value) plot.value = { ...plot.value, ...change }
      if (cycle.data.value) cycle.data.value = { ...cycle.data.value, ...ofCycle }
    },
    sensors,
    cycle: cycle.data,
    depth,
    isOutlined: computed(() => outline.data.value === true),
    zoneName: computed(() => zone.data.value?.name),
    propertiesPath: computed(() =>
      usesV2() ? secondFrameworkPath(plot.value?.crop) : firstFrameworkPath(properties.data.value),
    ),
  }
}

export type PlotDetails = ReturnType<typeof usePlotDetails>
