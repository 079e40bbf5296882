import type { PlotRecord } from '@/backend'
import { hasDevice } from '@/format'
import { useFarmLists } from '../enterprise/useFarmLists'
import { useEnrichment } from '../enrichment'
import { byTelemetry } from '../plots'

/** The first two letters of a farm's words, as far as they are Latin ones. */
export const initialsOf = (name = '') =>
  name
    .replace(/[^a-z\d ]/gi, ' ')
    .split(' ')
    .map((word) => word.charAt(0))
    .join('')
    .slice(0, 2)

/** The farms' lists with what the first generation's cards need. */
export function useFirstFarmLists() {
  const enrichment = useEnrichment({ namesVariety: true })
  const list = useFarmLists({
    enrichment,
    keyOf: byTelemetry,
    // Without any device there is nothing to advise on.
    loadExtraData: (plots) =>
      plots.some(hasDevice) ? enrichment.getPlotsExtraData(plots) : enrichment.askForSeasonStarts(plots),
  })

  return {
    ...list,
    /** A list without plots is asked for again whenever it is chosen. */
    choose(key: string) {
      const { state } = list.slot(key)
      if (!state.loading && !(state.data as PlotRecord[] | undefined)?.length) void state.reload()
      list.choose(key)
    },
    cardProps: (plot: PlotRecord) => ({
      ...list.cardProps(plot),
      stages: enrichment.plotCropStages.value[plot._id],
      needsActionablePanel:
        plot.sensorData?.deviceType !== 'GSM_NODE4' || list.mainUnitFarms.value.includes(plot.farmId ?? ''),
    }),
  }
}
