/*
 * Lets callers read, create, change and delete the alarms of their customer, and choose the plots
 * that these watch. Each handler checks a right or a sign-in and finds the alarm through its
 * customer before touching it. Rules and plots are changed separately: an update sets isChanged,
 * and the next application to plots reads that mark and clears it. Updates, deletions and
 * applications are also noted as changes.
 */
import { randomUUID } from 'node:crypto'
import type { AlarmRuleMethods, NewRule } from '../../../src/features/growers/alarm-rules/backend'
import type { RuleWithPlots } from '../../../src/features/common/alarm-words/records'
import type { Caller } from '../../protocol/caller'
import {
  alarmRecord,
  alarms,
  alertsOf,
  areConditions,
  lacksFor,
  noteChange,
  ownPlot,
  ownPlots,
  plots,
} from '../../world'
import type { Handlers } from '../handlers'

/** An alarm of the customer in context. */
function ownAlarm(caller: Caller, id: string) {
  const alarm = alarms.get(id)
  // An alarm of another customer gets the same answer as one that does not exist.
  return alarm && alarm.customer === caller.signedIn().customer ? alarm : caller.fail(404, 'alarm_not_accessible_error')
}

const MOST_LETTERS = 200

/**
 * Spaces around a name do not count, but upper and lower case do.
 */
const named = (customer: string | undefined, name: string) =>
  alarms.find((alarm) => alarm.customer === customer && alarm.name.trim() === name.trim())

/** What a client may say of an alarm; which plots it watches is said elsewhere. */
function checked(caller: Caller, { name, description, conditions, conditionRelationShip }: NewRule, id?: string) {
  const { customer } = caller.need('MANAGE_RULE')
  if (!name?.trim() || name.length > MOST_LETTERS || String(description ?? '').length > MOST_LETTERS)
    return caller.fail(400, 'page_addRule_alarm_name_requierd')
  if (!conditions?.length) return caller.fail(400, 'page_addRule_no_condition_error')
  // An alarm being updated may keep its own name; a new one has no id, so any namesake counts
  // against it.
  if (named(customer, name).some(({ _id }) => _id !== id)) caller.fail(409, 'page_addRule_duplicate_alarm_name')
  if (!areConditions(conditions) || !Array.isArray(conditionRelationShip)) return caller.fail(400, 'Unknown condition')
  // Only these four fields are passed on, so a client cannot set the customer or the plots along
  // with them.
  return { name, description, conditions, conditionRelationShip }
}

export const alarmRules: Handlers<AlarmRuleMethods> = {
  getRule(ruleId) {
    this.need('VIEW_RULE', 'MANAGE_RULE')
    return alarmRecord(ownAlarm(this, ruleId))
  },

  /** Of its plots, those that the caller sees are named. */
  getRuleWithPlots(ruleId) {
    const user = this.need('VIEW_RULE', 'MANAGE_RULE')
    const alarm = ownAlarm(this, ruleId)
    const watched = ownPlots(user).filter(({ _id }) => alarm.plots.includes(_id))
    return { ...alarmRecord(alarm), plotDetails: watched.map(({ name }) => ({ name })) }
  },

  /** Whoever sees the plot may know why it rang. */
  getAlert(alertId) {
    const alert = alertsOf(this.signedIn()).find(({ _id, type }) => _id === alertId && type === 'RULE_EVALUATION')
    if (!alert) return this.fail(404, 'alarm_not_accessible_error')
    const { datetime, farm, plot, conditonEvaluationArray } = alert
    return { datetime, farm, plot: { name: plot?.name }, rule: alert.rule as RuleWithPlots, conditonEvaluationArray }
  },

  checkDuplicateNameRule(name) {
    return named(this.need('MANAGE_RULE').customer, String(name)).length > 0
  },

  saveRule(rule) {
    const told = checked(this, rule)
    alarms.insert({ ...told, _id: randomUUID(), customer: this.signedIn().customer!, plots: [] })
  },

  updateRule(rule) {
    const told = checked(this, rule, rule._id)
    const alarm = ownAlarm(this, rule._id)
    // Copied before the update, because the same row is read again afterwards for the new value.
    const oldValue = { ...alarmRecord(alarm) }
    alarms.update(rule._id, { ...told, isChanged: true })
    noteChange(this, 'RULE_UPDATE', alarm, { oldValue, newValue: alarmRecord(alarm) })
  },

  deleteRule(ruleId) {
    this.need('MANAGE_RULE')
    const alarm = ownAlarm(this, ruleId)
    alarms.remove(alarm._id)
    noteChange(this, 'RULE_DELETE', alarm, { entity: alarmRecord(alarm) })
  },

  /** Plots that it watches already may lie where the caller sees nothing: only what changes is the caller's business. */
  applyRuleToPlot(ruleId, plotIds) {
    this.need('MANAGE_RULE')
    const alarm = ownAlarm(this, ruleId)
    const wanted = [...new Set(plotIds.map(String))]
    const added = wanted.filter((id) => !alarm.plots.includes(id))
    // Ids whose plot is gone are not counted as removed, so they need no permission to disappear.
    const removed = alarm.plots.filter((id) => !wanted.includes(id) && plots.get(id))
    // Called only for its check, and before anything is written. If an alarm watches A and B and
    // the caller asks for B and C, then C and A are checked and B is not.
    for (const id of [...added, ...removed]) ownPlot(this, id)

    // After a change of the rule each wanted plot must be judged anew; otherwise those already
    // watched are taken as fitting.
    const doubtful = (alarm.isChanged ? wanted : added).flatMap((id) => plots.get(id) ?? [])
    const refused = (reason: ReturnType<typeof lacksFor>) =>
      doubtful.filter((plot) => lacksFor(alarm, plot) === reason).map(({ _id, name }) => ({ _id, name }))
    const [gddFailedPlots, notCompitablePlots] = [refused('gdd'), refused('sensor')]
    const without = new Set([...gddFailedPlots, ...notCompitablePlots].map(({ _id }) => _id))
    // A function, since it is read once before the update and once after it.
    const watched = () => alarm.plots.map((_id) => ({ _id, name: plots.get(_id)?.name }))
    const oldValue = watched()
    // Refused plots are left out while the rest are saved, and the mark is cleared because the
    // wanted plots have now been judged.
    alarms.update(ruleId, { plots: wanted.filter((id) => !without.has(id)), isChanged: false })
    noteChange(this, 'RULE_APPLY', alarm, { oldValue, newValue: watched() })
    return { notCompitablePlots, gddFailedPlots }
  },
}
