import type { RuleRecord, RuleWithPlots } from '@/features/common/alarm-words'

export interface PlotName {
  _id: string
  name: string
}

/** Plots that did not take an alarm, by reason. */
export interface RefusedPlots {
  notCompitablePlots?: PlotName[]
  gddFailedPlots?: PlotName[]
}

/** As it is sent to be saved: which plots it watches is said with `applyRuleToPlot`. */
export type NewRule = Omit<RuleRecord, '_id'>

/** What an alarm has told of, with the alarm as it was then. */
export interface RuleAlert {
  datetime?: Date
  farm?: { name?: string }
  plot?: { name?: string }
  rule: RuleWithPlots
  /** Condition by condition, whether it was met. */
  conditonEvaluationArray?: boolean[]
}

export interface AlarmRuleMethods {
  getRule(ruleId: string): RuleRecord | undefined
  getRuleWithPlots(ruleId: string): RuleWithPlots | undefined
  getAlert(alertId: string): RuleAlert | undefined
  /** Whether an alarm has this name already. */
  checkDuplicateNameRule(name: string): boolean
  saveRule(rule: NewRule): unknown
  updateRule(rule: RuleRecord): unknown
  deleteRule(ruleId: string): unknown
  /** The alarm then watches these plots and no others. */
  applyRuleToPlot(ruleId: string, plotIds: string[]): RefusedPlots | undefined
}

export interface AlarmRulePublications {
  /** Every alarm of the customer in context. */
  allRuleAlerts(): { rules: RuleRecord }
}

declare module '@/backend/call' {
  interface RemoteMethods extends AlarmRuleMethods {}
  interface Publications extends AlarmRulePublications {}
}
