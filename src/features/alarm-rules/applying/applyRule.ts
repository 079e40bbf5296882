import { call } from '@/backend'
import { showDialog } from '@/notices'
import { go } from '@/session'
import type { PlotName, RefusedPlots, RuleRecord } from '../backend'
import type { Application, Refusal } from './application'
import ApplyDialog from './ApplyDialog.vue'

/** The plots that did not take an alarm, with the reasons. */
export const refusalsOf = (answer: RefusedPlots | undefined, lead: string): Refusal[] =>
  [
    [answer?.gddFailedPlots, 'page_rule_select_as_GDD_is_not_enabled'] as const,
    [answer?.notCompitablePlots, 'page_rule_select_as_sensor_not_attached'] as const,
  ].flatMap(([plots, reason]: readonly [PlotName[] | undefined, string]) =>
    plots?.length ? [{ lead, reason, plots }] : [],
  )

/** Opens the choice of an alarm's plots; the list of alarms follows. */
export function applyRule(rule: () => Pick<RuleRecord, '_id' | 'plots'>) {
  const application: Application = {
    heading: 'page_rule_select_apply_rule_to',
    right: 'MANAGE_RULE',
    applied: () => rule().plots,
    send: async (plotIds) =>
      refusalsOf(await call('applyRuleToPlot', rule()._id, plotIds), "page_rule_select_Can't_apply_rule_on"),
    done: () => go('/alarmdashboard'),
  }
  showDialog(ApplyDialog, { application })
}
