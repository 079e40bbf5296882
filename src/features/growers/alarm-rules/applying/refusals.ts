import { createToast } from '@/notices'
import { t } from '@/texts'
import type { PlotName, RefusedPlots } from '../backend'

/** Plots that did not take an alarm or a model. Texts are text keys. */
export interface Refusal {
  /** What did not work, before the names. */
  lead: string
  reason: string
  plots?: PlotName[]
}

export const refusalsOfRule = (lead: string, answer?: RefusedPlots): Refusal[] => [
  { lead, reason: 'page_rule_select_as_GDD_is_not_enabled', plots: answer?.gddFailedPlots },
  { lead, reason: 'page_rule_select_as_sensor_not_attached', plots: answer?.notCompitablePlots },
]

/** Ids of the plots. */
export const refusedIn = (refusals: Refusal[]) => refusals.flatMap(({ plots = [] }) => plots.map(({ _id }) => _id))

/** Names the plots in a toast, if there are any, and gives their ids. */
export function tellRefused(refusals: Refusal[]): string[] {
  const sentences = refusals
    .filter(({ plots }) => plots?.length)
    .map(({ lead, reason, plots }) => `${t(lead)}: ${plots!.map(({ name }) => name).join(', ')}. ${t(reason)}.`)
  createToast('warning', sentences.join(' '), 'error')
  return refusedIn(refusals)
}
