export type Operator =
  'LESS_THAN' | 'LESS_THAN_EQUAL_TO' | 'GREATER_THAN' | 'GREATER_THAN_EQUAL_TO' | 'EQUAL_TO' | 'RANGE' | 'UP' | 'DOWN'

/** One of three kinds, told by its flag: a reading or an average, a change within some time, or degree days. */
export interface RuleCondition {
  /** The average of the readings instead of each of them. */
  isAvg?: boolean
  isRelative?: true
  isGDD?: true
  /** Code of a sensor, or "GDD". */
  parameter: string
  operator: Operator
  /** In the units of the sensors; the two bounds of a range in the order in which they were entered. */
  value: number | number[]
  timePeriod?: number
  timeParameter?: 'DAY' | 'HOUR'
}

/** An alarm: what has to happen on a plot before its people are told. */
export interface RuleRecord {
  _id: string
  name: string
  description?: string
  conditions: RuleCondition[]
  /** "AND" or "OR" between a condition and the next. */
  conditionRelationShip: string[]
  /** Ids of the plots that it watches. */
  plots: string[]
}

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

export interface RuleWithPlots extends RuleRecord {
  plotDetails?: { name: string }[]
}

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
