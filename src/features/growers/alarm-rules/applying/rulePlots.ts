import { call } from '@/backend'

/** By alarm: the plots that a change may have taken it off, until it is applied to them again. */
const left = new Map<string, string[]>()

/** To be told before a change which plots it watches. Gives them with those that a change before has left without it. */
export function keepPlots(ruleId: string, plots: string[]) {
  const watched = [...new Set([...(left.get(ruleId) ?? []), ...plots])]
  left.set(ruleId, watched)
  return watched
}

export async function applyRuleToPlot(ruleId: string, plotIds: string[]) {
  const answer = await call('applyRuleToPlot', ruleId, plotIds)
  left.delete(ruleId)
  return answer
}
