import type { PlotRecord } from '@/backend'
import { hasDevice } from '@/format'
import { useFarmLists } from '../enterprise/useFarmLists'
import { useExtras } from '../extras'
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
  const extras = useExtras({ namesVariety: true })
  const list = useFarmLists({
    extras,
    keyOf: byTelemetry,
    // Without any device there is nothing to advise on.
    loadExtras: (plots) => (plots.some(hasDevice) ? extras.loadExtras(plots) : extras.askForSeasonStarts(plots)),
  })

  return {
    ...list,
    /** A list without plots is asked for again whenever it is chosen. */
    choose(key: string) {
      const { state } = list.slot(key)
      if (!state.loading && !(state.data as PlotRecord[] | undefined)?.length) void state.reload()
      list.choose(key)
    },
    isAdvised: ({ sensorData, farmId = '' }: PlotRecord) =>
      sensorData?.deviceType !== 'GSM_NODE4' || list.farmsWithMainUnit.value.includes(farmId),
  }
}
