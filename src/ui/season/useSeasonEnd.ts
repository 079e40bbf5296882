import { call } from '@/backend'
import type { DateLike } from '@/format'
import { pageOfNow } from '@/session'
import { useSaving } from '../useSaving'
import { showSeasonEndRefusal } from './refusal'

/** Ends the season of a plot. Whoever is still on the page then is led on, also when its dialog has closed. */
export function useSeasonEnd(plotId: string, seasonStart: () => DateLike | null | undefined, leadOn: () => unknown) {
  const isStillHere = pageOfNow()
  const { busy, save } = useSaving({
    send: (day: Date) => call('endSeasonWithGivenEndDate', plotId, day),
    success: 'page_dsahboard_end_cycle_success_msg',
    failed: (error) => showSeasonEndRefusal(error, seasonStart()),
  })
  async function endSeason(day: Date) {
    if ((await save(day)) && isStillHere()) await leadOn()
  }
  return { busy, endSeason }
}
