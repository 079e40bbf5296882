/*
 * Describes an alarm to the dialog that applies things to plots: which plots it has, how to ask
 * for them again, how to send a choice and where to go afterwards.
 */
import { call, needed } from '@/backend'
import type { RuleRecord } from '@/features/common/alarm-words'
import { showDialog } from '@/notices'
import { go } from '@/session'
import type { Application } from './application'
import ApplyDialog from './ApplyDialog.vue'
import { refusalsOfRule, refusedIn } from './refusals'
import { applyRuleToPlot } from './rulePlots'

/** Opens the choice of an alarm's plots; the list of alarms follows. `saved` hears on which it runs now. */
export function applyRule(
  rule: () => Pick<RuleRecord, '_id'> & Partial<Pick<RuleRecord, 'plots'>>,
  saved?: (plots: string[]) => unknown,
) {
  const application: Application = {
    heading: 'page_rule_select_apply_rule_to',
    right: 'MANAGE_RULE',
    applied: () => rule().plots ?? [],
    // A rule that is found without plots counts as an empty list, so it is not taken for a missing
    // answer.
    load: () => needed(call('getRuleWithPlots', rule()._id).then((found) => found && (found.plots ?? []))),
    async send(plotIds) {
      const answer = await applyRuleToPlot(rule()._id, plotIds)
      const refusals = refusalsOfRule("page_rule_select_Can't_apply_rule_on", answer)
      const refused = refusedIn(refusals)
      // Refused plots are taken out first, so `saved` does not hear of them.
      saved?.(plotIds.filter((id) => !refused.includes(id)))
      return refusals
    },
    done: () => go('/alarmdashboard'),
  }
  showDialog(ApplyDialog, { application })
}
