import type { AlarmRuleMethods } from '../../../src/features/alarm-rules/backend'
import type { Caller } from '../../protocol/caller'
import { alarms, lacksFor, ownPlot, plots } from '../../world'
import type { Handlers } from '../handlers'

/** An alarm of the customer in context. */
function ownAlarm(caller: Caller, id: string) {
  const alarm = alarms.get(id)
  return alarm && alarm.customer === caller.signedIn().customer ? alarm : caller.fail(404, 'alarm_not_accessible_error')
}

export const alarmRules: Handlers<AlarmRuleMethods> = {
  /** Plots that it watches already may lie where the caller sees nothing: only what changes is the caller's business. */
  applyRuleToPlot(ruleId, plotIds) {
    this.need('MANAGE_RULE')
    const alarm = ownAlarm(this, ruleId)
    const wanted = [...new Set(plotIds.map(String))]
    const added = wanted.filter((id) => !alarm.plots.includes(id))
    const removed = alarm.plots.filter((id) => !wanted.includes(id) && plots.get(id))
    for (const id of [...added, ...removed]) ownPlot(this, id)

    const checked = (alarm.isChanged ? wanted : added).flatMap((id) => plots.get(id) ?? [])
    const refused = (reason: ReturnType<typeof lacksFor>) =>
      checked.filter((plot) => lacksFor(alarm, plot) === reason).map(({ _id, name }) => ({ _id, name }))
    const [gddFailedPlots, notCompitablePlots] = [refused('gdd'), refused('sensor')]
    const without = new Set([...gddFailedPlots, ...notCompitablePlots].map(({ _id }) => _id))
    alarms.update(ruleId, { plots: wanted.filter((id) => !without.has(id)), isChanged: false })
    return { notCompitablePlots, gddFailedPlots }
  },
}
