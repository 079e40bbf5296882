/*
 * Takes a stored alarm through `draftsOf` and back through `ruleOf`, to show what a round trip
 * leaves alone and what an entry changes. The four stored conditions are shared by the tests,
 * which replace entries on the drafts rather than on the stored record. New conditions from
 * `newCondition` serve to check the choices and bounds of each kind.
 */
import { expect, test } from 'vitest'
import type { RuleCondition, RuleRecord } from '@/features/common/alarm-words'
import { boundsOf, draftsOf, newCondition, parametersFor, ruleOf } from './draft'

const watched = { timePeriod: 2.5, timeParameter: 'HOUR' as const }
/**
 * The third has a parameter that is not offered for new conditions, and the second a range with
 * the higher number first, which has to stay in that order.
 */
const conditions: RuleCondition[] = [
  { isAvg: true, parameter: 'SOIL_B', operator: 'LESS_THAN', value: 1659.0927403110145, ...watched },
  { isAvg: false, parameter: 'PRES', operator: 'RANGE', value: [101325, 90000], ...watched },
  { isRelative: true, parameter: 'SOIL_E', operator: 'DOWN', value: 1679.3396970438662, ...watched },
  { isGDD: true, parameter: 'GDD', operator: 'RANGE', value: [640, 700.5] },
]
const rule: RuleRecord = {
  _id: 'a',
  name: 'Dry',
  conditions,
  conditionRelationShip: ['AND', 'OR', 'AND'],
  plots: ['p'],
}

test('what nobody touches goes back as it was stored', () => {
  const { conditions: sent, conditionRelationShip, plots } = ruleOf('Dry', '', draftsOf(rule))
  expect(sent).toEqual(conditions)
  expect(conditionRelationShip).toEqual(['AND', 'OR', 'AND'])
  expect(plots).toEqual([])
})

// 1659.09… is shown as 25, yet 25 when typed becomes 1679.33…: the way back from the shown text
// does not lead to the stored number.
test('what is typed is read in the unit that is shown', () => {
  const [soil, pressure] = draftsOf(rule)
  expect([soil!.value.text, pressure!.from.text, pressure!.to.text]).toEqual(['25', '1013.25', '900'])
  soil!.value = { text: '25' }
  pressure!.to = { text: '10.5' }
  const [changed, range] = ruleOf('Dry', '', [soil!, pressure!]).conditions
  expect(changed!.value).toBe(1679.3396970438662)
  expect(range!.value).toEqual([101325, 1050])
})

// Without the second condition its OR is gone: the first and third keep their AND, and that of the
// fourth, now last, is not sent.
test('a removed condition takes its own "and" or "or" along', () => {
  const [first, , third, fourth] = draftsOf(rule)
  expect(ruleOf('Dry', '', [first!, third!, fourth!]).conditionRelationShip).toEqual(['AND', 'AND'])
  expect(ruleOf('Dry', '', [first!]).conditionRelationShip).toEqual([])
})

test('a parameter that is offered no longer stays with its own condition', () => {
  const [, , old] = draftsOf(rule)
  expect(parametersFor(old!)).toContain('SOIL_E')
  expect(parametersFor(newCondition('relative', 9))).not.toContain('SOIL_E')
})

test.each([
  ['plain', { min: -40, max: 100 }],
  ['relative', { min: 0 }],
  ['gdd', { min: 0, max: 50_000 }],
] as const)('the value of a new %s condition has its bounds', (kind, bounds) =>
  expect(boundsOf(newCondition(kind, 1))).toEqual(bounds),
)
