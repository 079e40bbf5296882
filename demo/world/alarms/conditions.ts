/*
 * Decides whether the conditions of an alarm hold on a plot at a given moment. Each condition
 * fetches the readings of its period, boils them down to an average, a change or the full list,
 * and puts them to the test of its operator. The single answers are then joined by "and" and "or".
 * Conditions sent by a client can be checked beforehand against the same table of operators.
 */
import type { Operator, RuleCondition, RuleRecord } from '../../../src/features/common/alarm-words/records'
import { convertRuleValueForDisplay } from '../../../src/features/common/alarm-words/storedValues'
import type { SensorCode } from '../../../src/backend/records'
import { DAY, HOUR } from '../clock'
import { cropOf, totalGDD } from '../crops/growth'
import { readings } from '../devices/readings'
import type { PlotRow } from '../land/plots'

const LONGEST = 30 * DAY

const tests: Record<Operator, (value: number, limits: number[]) => boolean> = {
  LESS_THAN: (value, [limit]) => value < limit!,
  LESS_THAN_EQUAL_TO: (value, [limit]) => value <= limit!,
  GREATER_THAN: (value, [limit]) => value > limit!,
  GREATER_THAN_EQUAL_TO: (value, [limit]) => value >= limit!,
  EQUAL_TO: (value, [limit]) => value === limit,
  // The limits may come in either order: [60, -40] accepts what [-40, 60] does.
  RANGE: (value, limits) => value >= Math.min(...limits) && value <= Math.max(...limits),
  UP: (value, [limit]) => value >= limit!,
  // A relative condition hands in the change, which is negative for a fall: from 950 to 930 is
  // -20, turned into 20 here, so a limit of 15 is met.
  DOWN: (value, [limit]) => -value >= limit!,
}

const MOST = 30

/** Whether what a client sends as the conditions of an alarm can be looked after. */
export const areConditions = (sent: unknown): sent is RuleCondition[] =>
  Array.isArray(sent) &&
  sent.length <= MOST &&
  sent.every(
    (condition: Partial<RuleCondition> | null) =>
      typeof condition?.parameter === 'string' &&
      Object.hasOwn(tests, String(condition.operator)) &&
      [condition.value].flat().every(Number.isFinite) &&
      Number(condition.timePeriod ?? 1) > 0,
  )

const sumOf = (values: number[]) => values.reduce((sum, value) => sum + value, 0)
const averageOf = (values: number[]) => sumOf(values) / values.length

/** What was measured until a moment, latest first, in the units in which alarms are entered; nothing after a silence. */
function measured(plot: PlotRow, parameter: string, from: number, until: number): number[] {
  // The two depths are paired by position, counted from the latest reading. Where the lower one
  // has no partner the upper value stands alone, and without upper readings the result is empty.
  if (parameter === 'SOIL_B_C_AVERAGE') {
    const lower = measured(plot, 'SOIL_C', from, until)
    return measured(plot, 'SOIL_B', from, until).map((value, at) => averageOf([value, lower[at] ?? value]))
  }
  const found = readings(plot, parameter as SensorCode, new Date(from), new Date(until))
  // Judged by the latest reading alone: one that is exactly an hour old still counts, an older one
  // silences the whole period.
  if (!found[0] || until - found[0].datetime.getTime() > HOUR) return []
  return found.map(({ value }) => convertRuleValueForDisplay(parameter, Number(value)))
}

function isMet(plot: PlotRow, condition: RuleCondition, time: number): boolean {
  const { parameter, operator, isGDD, isRelative, isAvg, timePeriod = 1, timeParameter } = condition
  // Limits go through the same conversion as the readings, so both sides of a test are in the same
  // unit.
  const limits = [condition.value].flat().map((value) => convertRuleValueForDisplay(parameter, Number(value)))
  const test = (value: number) => tests[operator]?.(value, limits) ?? false
  // Settled before any readings are fetched, as it needs neither period nor sensor. A plot without
  // a crop never meets it.
  if (isGDD) return !!cropOf(plot) && test(totalGDD(cropOf(plot)))
  // A missing period counts as one hour, or one day with DAY; 45 days are cut to 30.
  const period = Math.min(LONGEST, timePeriod * (timeParameter === 'DAY' ? DAY : HOUR))
  const values = measured(plot, parameter, time - period, time)
  // Must come before the tests below: "every" is true for an empty list, so a silent sensor would
  // otherwise meet a condition that is not averaged.
  if (!values.length) return false
  // Each reading of rain tells what has fallen since the one before.
  if (isRelative) return test(parameter === 'PLV2' ? sumOf(values) : values[0]! - values.at(-1)!)
  return isAvg ? test(averageOf(values)) : values.every(test)
}

/** Which conditions of an alarm a plot met at a moment, and whether it rings: "and" binds closer than "or". */
export function evaluate({ conditions, conditionRelationShip }: RuleRecord, plot: PlotRow, time: number) {
  const met = conditions.map((condition) => isMet(plot, condition, time))
  // Holds groups joined by "or", each a list joined by "and". Answers false, false, true with AND,
  // OR become [false, false] and [true], and the second group lets the alarm ring.
  const together = [met.slice(0, 1)]
  // Since the first answer is already placed, index 0 here is the second condition, and the
  // relation at the same index links it to the one before. Whatever is not OR counts as AND.
  for (const [at, isTrue] of met.slice(1).entries())
    if (conditionRelationShip[at] === 'OR') together.push([isTrue])
    else together.at(-1)!.push(isTrue)
  // The check on length matters because an alarm without conditions leaves one empty group, which
  // "every" would take as met.
  return { met, rings: met.length > 0 && together.some((all) => all.every(Boolean)) }
}
