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

export interface RuleWithPlots extends RuleRecord {
  plotDetails?: { name: string }[]
}
