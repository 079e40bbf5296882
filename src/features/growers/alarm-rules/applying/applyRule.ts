import { call } from '@/backend'
import { showDialog } from '@/notices'
import { go } from '@/session'
import type { RuleRecord } from '../backend'
import type { Application } from './application'
import ApplyDialog from './ApplyDialog.vue'
import { refusalsOfRule } from './refusals'

/** Opens the choice of an alarm's plots; the list of alarms follows. `saved` is for a page that has to ask anew. */
export function applyRule(rule: () => Pick<RuleRecord, '_id' | 'plots'>, saved?: () => unknown) {
  const application: Application = {
    heading: 'page_rule_select_apply_rule_to',
    right: 'MANAGE_RULE',
    applied: () => rule().plots,
    async send(plotIds) {
      const answer = await call('applyRuleToPlot', rule()._id, plotIds)
      saved?.()
      return refusalsOfRule("page_rule_select_Can't_apply_rule_on", answer)
    },
    done: () => go('/alarmdashboard'),
  }
  showDialog(ApplyDialog, { application })
}
