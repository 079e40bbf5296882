/*
 * Turns the conditions of a stored alarm into drafts that a form can edit, and drafts back into an
 * alarm to be sent. `draftsOf` converts stored numbers into the shown units and keeps the
 * originals beside the texts; `ruleOf` prefers these originals and converts only what was typed
 * anew. The kind of a condition decides which parameters, operators and bounds it gets and which
 * fields are sent. An entry must therefore be replaced as a whole when it is typed in, since a
 * `stored` that is left behind would win over the new text.
 */
import {
  convertCentibarToHertz,
  convertRuleValueForDisplay,
  ruleParameterLimits,
  type Operator,
  type RuleCondition,
  type RuleRecord,
} from '@/features/common/alarm-words'
import type { NewRule } from '../backend'

/** A number as it is typed. What nobody touches goes back exactly as it was stored. */
export interface Entered {
  text: string
  stored?: number
}

export type ConditionKind = 'plain' | 'relative' | 'gdd'

/** A condition on its way. Fields that its kind or operator does not use keep their choice, unseen. */
export interface ConditionDraft {
  /** Unique within the page. */
  number: number
  kind: ConditionKind
  isAvg: 'true' | 'false'
  parameter: string
  /** A parameter that came with the alarm and is not offered otherwise. */
  formerParameter?: string
  operator: Operator
  value: Entered
  from: Entered
  to: Entered
  time: string
  timeParameter: 'DAY' | 'HOUR'
  /** Joins it to the next one that is left. */
  relation: string
}

const OFFERED = ['TC', 'HUM', 'PRES', 'LW', 'SOIL_B', 'SOIL_C', 'SOIL_B_C_AVERAGE', 'SOILTC', 'LUX', 'LDR', 'PLV2']

const COMPARISONS = [
  'LESS_THAN',
  'LESS_THAN_EQUAL_TO',
  'GREATER_THAN',
  'GREATER_THAN_EQUAL_TO',
  'EQUAL_TO',
  'RANGE',
] as const
const DIRECTIONS = ['UP', 'DOWN'] as const

function offered(kind: ConditionKind) {
  if (kind === 'gdd') return ['GDD']
  return kind === 'relative' ? OFFERED.filter((code) => code !== 'SOIL_B_C_AVERAGE') : OFFERED
}

/**
 * The former parameter comes last and belongs to this draft alone, so that an old alarm can still
 * show and keep it while other conditions are not offered it.
 */
export const parametersFor = ({ kind, formerParameter }: ConditionDraft) => [
  ...offered(kind),
  ...(formerParameter ? [formerParameter] : []),
]

export const operatorsFor = ({ kind }: ConditionDraft): readonly Operator[] =>
  kind === 'relative' ? DIRECTIONS : COMPARISONS

export const newCondition = (kind: ConditionKind, number: number): ConditionDraft => ({
  number,
  kind,
  isAvg: 'false',
  parameter: kind === 'gdd' ? 'GDD' : 'TC',
  operator: kind === 'relative' ? 'UP' : 'LESS_THAN',
  value: { text: '' },
  from: { text: '' },
  to: { text: '' },
  time: '',
  timeParameter: 'DAY',
  relation: 'AND',
})

/** What may be entered as a value, in the units in which it is entered. */
export function boundsOf({ kind, parameter }: ConditionDraft): { min?: number; max?: number } {
  // The kind is asked first, so the limits by parameter count for plain conditions only. A
  // parameter without an entry there has no bounds.
  if (kind === 'gdd') return { min: 0, max: 50_000 }
  if (kind === 'relative') return { min: 0 }
  const { min, max } = ruleParameterLimits[parameter] ?? {}
  return { min, max }
}

/**
 * A condition that is stored without a time unit is read as HOUR, whereas a new one starts with
 * DAY.
 */
function draftOf(condition: RuleCondition, number: number, relation = 'AND'): ConditionDraft {
  const { parameter, operator, timePeriod, timeParameter = 'HOUR' } = condition
  const kind = condition.isGDD ? 'gdd' : condition.isRelative ? 'relative' : 'plain'
  const blank = newCondition(kind, number)
  // A single number and a pair both become a list here, so [101325, 90000] fills `from` and `to`,
  // and 8 fills `value` alone. With no value at all, the blank entries stay.
  const [first, second] = [condition.value ?? []].flat().map((stored) => ({
    text: String(convertRuleValueForDisplay(parameter, stored)),
    stored,
  }))
  return {
    ...blank,
    isAvg: condition.isAvg ? 'true' : 'false',
    parameter,
    formerParameter: offered(kind).includes(parameter) ? undefined : parameter,
    operator,
    ...(operator === 'RANGE' ? { from: first ?? blank.from, to: second ?? blank.to } : { value: first ?? blank.value }),
    time: String(timePeriod ?? ''),
    timeParameter,
    relation,
  }
}

/**
 * Numbers start at 1. The stored list of relations is one shorter than the conditions, so the last
 * draft finds none and gets AND.
 */
export const draftsOf = ({ conditions = [], conditionRelationShip }: Partial<RuleRecord>) =>
  conditions.map((condition, at) => draftOf(condition, at + 1, conditionRelationShip?.[at]))

function conditionOf(draft: ConditionDraft): RuleCondition {
  const { kind, parameter, operator, timeParameter } = draft
  // `??` lets a stored 0 count as stored. An empty text without a stored number would become 0
  // before the conversion, as `Number('')` is 0.
  const store = ({ text, stored }: Entered) => stored ?? convertCentibarToHertz(parameter, Number(text))
  const value = operator === 'RANGE' ? [store(draft.from), store(draft.to)] : store(draft.value)
  // Returns before the time is read: a condition of this kind is sent without period, unit or
  // average.
  if (kind === 'gdd') return { isGDD: true, parameter, operator, value }
  const watched = { parameter, operator, value, timePeriod: Number(draft.time), timeParameter }
  return kind === 'relative' ? { isRelative: true, ...watched } : { isAvg: draft.isAvg === 'true', ...watched }
}

/**
 * Each relation belongs to the draft before the gap, so the last one joins nothing and is cut off:
 * three drafts send two relations, one draft or none sends an empty list. `plots` is sent empty
 * because the plots are told separately, with `applyRuleToPlot`.
 */
export const ruleOf = (name: string, description: string, drafts: ConditionDraft[]): NewRule => ({
  name,
  description,
  conditions: drafts.map(conditionOf),
  conditionRelationShip: drafts.slice(0, -1).map(({ relation }) => relation),
  plots: [],
})
