import type { PlotRecord } from '@/backend'
import type { DateLike } from '@/format'
import { pageOfNow } from '@/session'
import { useSaving } from '../useSaving'
import { endSeasonOf } from './endSeasonOf'
import { showSeasonEndRefusal } from './refusal'

/**
 * Ends the season of a plot, as far as the page shows it. Whoever is still on the page then is led on, also when its
 * dialog has closed.
 */
export function useSeasonEnd(
  plotId: string,
  shown: () => PlotRecord | undefined,
  seasonStart: () => DateLike | null | undefined,
  leadOn: () => unknown,
) {
  const isStillHere = pageOfNow()
  const { busy, save } = useSaving({
    send: (day: Date) => endSeasonOf(plotId, shown(), day),
    success: 'page_dsahboard_end_cycle_success_msg',
    failed: (error) => showSeasonEndRefusal(error, seasonStart()),
  })
  async function endSeason(day: Date) {
    if ((await save(day)) && isStillHere()) await leadOn()
  }
  return { busy, endSeason }
}
