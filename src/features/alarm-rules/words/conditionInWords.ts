/*
 * Builds an alarm condition as a list of translated phrases, some marked as strong, in reading
 * order. Values are converted from their stored form for display and get their unit. The flags of
 * the condition then choose one of three sentences: for GDD, for a relative change, or for
 * readings over a time.
 */
import { afterNumber, convertRuleValueForDisplay } from '@/format'
import { t } from '@/texts'
import type { RuleCondition } from '../backend'
import { operatorLabels, parameterLabel, ruleParameterLimits } from '../parameters'

/** A piece of a sentence, in finished words. */
export interface Phrase {
  text: string
  strong?: boolean
}

/** A condition as one reads it aloud, in the units in which it was entered. */
export function conditionInWords(condition: RuleCondition): Phrase[] {
  const { parameter, operator, timePeriod, timeParameter, isGDD, isRelative, isAvg } = condition
  const plain = (key: string): Phrase => ({ text: t(key) })
  const strong = (text: string): Phrase => ({ text, strong: true })

  const unit = isGDD ? '' : afterNumber(ruleParameterLimits[parameter]?.unit ?? 'NA')
  // A single value and a pair both become a list: 5 gives first 5 and no second, [5, 9] gives
  // both.
  const [first, second] = [condition.value].flat()
  // Tests the type, not truthiness, so that 0 is shown as a value and only a missing one becomes a
  // dash.
  const value = (stored?: number) =>
    strong(typeof stored === 'number' ? `${convertRuleValueForDisplay(parameter, stored)}${unit}` : '—')
  const values =
    operator === 'RANGE'
      ? [plain('page_view_rule_from'), value(first), plain('page_view_rule_to'), value(second)]
      : [value(first)]
  // Whatever isn't DAY is read as hours, a missing timeParameter too.
  const time = strong(`${timePeriod ?? '—'} ${t(timeParameter === 'DAY' ? 'page_addRule_days' : 'page_addRule_hours')}`)

  const start = plain('page_addRule_if')
  const subject = t(parameterLabel(parameter))
  const comparison = { text: t(operatorLabels[operator] ?? '').toLocaleLowerCase() }
  // Comes before the relative case, so a condition with both flags reads as GDD. This sentence
  // names no time.
  if (isGDD) return [start, { text: subject }, plain('page_addRule_is'), comparison, ...values]
  if (isRelative)
    return [
      start,
      strong(subject),
      plain('page_view_rule_goes'),
      comparison,
      ...values,
      plain('page_view_rule_after'),
      time,
    ]
  return [
    start,
    plain(isAvg ? 'page_addRule_average_value' : 'page_addRule_each_point_reading'),
    plain('page_addRule_of'),
    strong(t('page_view_rule_actual_data')),
    plain('page_view_rule_for'),
    strong(subject),
    plain('page_view_rule_is'),
    comparison,
    ...values,
    plain('page_view_rule_for'),
    time,
  ]
}
