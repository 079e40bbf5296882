/*
 * Turns a stored condition into phrases that join to one sentence. The flags choose a translated
 * sentence with gaps such as `__value__`, and `fill` puts the phrases there. A range is filled
 * first, as a small sentence of its own, and then goes into the value gap of the outer one.
 */
import { afterNumber } from '@/format'
import { t } from '@/texts'
import { operatorLabels, parameterLabel, ruleParameterLimits } from './parameters'
import type { RuleCondition } from './records'
import { convertRuleValueForDisplay } from './storedValues'

/** A piece of a sentence, in finished words. */
interface Phrase {
  text: string
  strong?: boolean
}

const UNKNOWN: Phrase[] = [{ text: '—' }]
const strong = (text: string): Phrase[] => [{ text, strong: true }]

/** Each language has its own order: a sentence says where its phrases go. */
const fill = (sentence: string, gaps: Record<string, Phrase[]>): Phrase[] =>
  sentence.split(/__(\w+?)__/).flatMap((part, at) => (at % 2 ? (gaps[part] ?? []) : part ? [{ text: part }] : []))

/** A condition as one reads it aloud, in the units in which it was entered. */
export function conditionInWords(condition: RuleCondition): Phrase[] {
  const { parameter, operator, timePeriod, timeParameter, isGDD, isRelative, isAvg } = condition
  // `??` replaces only a missing unit: an unknown parameter gets NA, while the empty unit of PH
  // stays empty.
  const unit = isGDD ? '' : afterNumber(ruleParameterLimits[parameter]?.unit ?? 'NA')
  // `flat` lets a single number and a pair take the same path: 12.5 gives only `first`, [640, 700]
  // gives both. An entry that isn't a number becomes a dash.
  const [first, second] = [condition.value]
    .flat()
    .map((stored) =>
      typeof stored === 'number' ? strong(`${convertRuleValueForDisplay(parameter, stored)}${unit}`) : UNKNOWN,
    )
  const label = t(parameterLabel(parameter))
  const gaps = {
    parameter: isGDD ? [{ text: label }] : strong(label),
    operator: [{ text: t(operatorLabels[operator] ?? '').toLocaleLowerCase() }],
    value:
      operator === 'RANGE'
        ? fill(t('alarm_words_range'), { first: first ?? UNKNOWN, second: second ?? UNKNOWN })
        : (first ?? UNKNOWN),
  }
  if (isGDD) return fill(t('alarm_words_gdd'), gaps)
  const time = strong(`${timePeriod ?? '—'} ${t(timeParameter === 'DAY' ? 'page_addRule_days' : 'page_addRule_hours')}`)
  if (isRelative) return fill(t('alarm_words_relative'), { ...gaps, time })
  const reading = [{ text: t(isAvg ? 'page_addRule_average_value' : 'page_addRule_each_point_reading') }]
  return fill(t('alarm_words_plain'), { ...gaps, time, reading })
}
