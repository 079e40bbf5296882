/*
 * Checks which alerts users are told, from the plots' weather and crops as well as from alarms
 * that growers set. The tests work on the demo world itself: they change plots, devices, crops or
 * alarms and then ask for the alerts again. Asking is not neutral, because each look also
 * evaluates the alarms and remembers how they stood, so the order of looks and changes is part of
 * what is tested. Where time matters, only Date is faked and moved by hand.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { RuleCondition } from '../../../src/features/common/alarm-words/records'
import { alarmRules } from '../../methods/alarm-rules/alarmRules'
import { as, restoreWorld } from '../../testing'
import {
  alarms,
  alertsOf,
  attachDevice,
  DAY,
  dayNumber,
  HOUR,
  hourStart,
  ownPlots,
  plantCrop,
  soilFrequency,
  spareDevices,
  userByMobile,
  world,
} from '..'

restoreWorld()
afterEach(() => void vi.useRealTimers())

/**
 * Asks anew on every call, so that a test can compare before and after a change. Alerts without a
 * plot add undefined to the set, so a size of 0 rules these out too.
 */
const alertedPlots = (mobile: string) => new Set(alertsOf(userByMobile(mobile)!).map(({ plot }) => plot?._id))

test('all plots that are in use have alerts, and none that is set aside', () => {
  const mobile = '9000000006'
  const grown = ownPlots(userByMobile(mobile)!).filter(({ activeCropId }) => !!activeCropId)
  const inUse = grown.filter(({ isActive }) => isActive)
  // Makes sure that some plots with a crop are set aside; without them the last check on this list
  // would pass for want of anything to find.
  expect(inUse.length).toBeLessThan(grown.length)
  expect(inUse.length).toBeGreaterThan(40)
  const alerted = alertedPlots(mobile)
  expect(grown.filter(({ _id }) => alerted.has(_id)).length).toBeGreaterThan(6)
  expect(grown.filter(({ isActive, _id }) => !isActive && alerted.has(_id))).toEqual([])

  // Picks a plot that has alerts now, as their absence afterwards would otherwise prove nothing.
  const [left] = inUse.filter(({ _id }) => alerted.has(_id))
  world.plots.update(left!._id, { isActive: false })
  expect(alertedPlots(mobile)).not.toContain(left!._id)
})

test('the first device of somebody who tries the service brings alerts', () => {
  expect(alertedPlots('9000000003').size).toBe(0)
  attachDevice('plot-demo-tomato', spareDevices.ready)
  expect(alertedPlots('9000000003')).toContain('plot-demo-tomato')
})

test('nothing is told of a crop from the time before it stood there', () => {
  const grower = userByMobile('9000000001')!
  // It needs a sensor but no crop, so that it can be planted below.
  const fallow = ownPlots(grower).find(({ activeCropId, sensorId }) => !activeCropId && sensorId)!
  const { crop } = world.crops.get(world.plots.get('plot-thompson')!.activeCropId)!
  // Two days lie well within the 24 days that alerts reach back, so earlier ones would show up if
  // the planting date were ignored.
  const date = new Date(Date.now() - 2 * DAY)
  plantCrop(fallow._id, { crop, date, transplantedOn: date })
  const told = alertsOf(grower).filter(({ plot }) => plot?._id === fallow._id)
  expect(told.filter(({ datetime }) => dayNumber(datetime) < dayNumber(date))).toEqual([])
})

test('an alert keeps its name, so that it stays read', () => {
  const user = userByMobile('9000000006')!
  const ids = () => alertsOf(user).map(({ _id }) => _id)
  // Starting at a quarter past and moving on by half an hour stays within the same hour. Ids
  // contain the time of the alert, so they last only if that time does not follow the clock.
  const quarterPast = hourStart(Date.now()).getTime() + HOUR / 4
  vi.useFakeTimers({ toFake: ['Date'], now: quarterPast })
  const before = ids()
  expect(new Set(before).size).toBe(before.length)
  vi.setSystemTime(quarterPast + HOUR / 2)
  expect(ids()).toEqual(before)
})

/**
 * The limits are in reverse order on purpose or not, the range covers -40 to 60 either way.
 */
const always: RuleCondition = { isAvg: true, parameter: 'TC', operator: 'RANGE', value: [60, -40], timePeriod: 1 }
const never: RuleCondition = { isAvg: false, parameter: 'HUM', operator: 'LESS_THAN', value: 1, timePeriod: 2 }
const warm: RuleCondition = { isGDD: true, parameter: 'GDD', operator: 'GREATER_THAN', value: 100 }
/**
 * Not met, as the pressure would have to fall by 20,000 within three hours.
 */
const calm: RuleCondition = { isRelative: true, parameter: 'PRES', operator: 'DOWN', value: 20_000, timePeriod: 3 }
const moist: RuleCondition = {
  isAvg: true,
  parameter: 'SOIL_B_C_AVERAGE',
  operator: 'LESS_THAN',
  value: soilFrequency(190),
  timePeriod: 1,
  timeParameter: 'DAY',
}

// The last column holds the answers of the single conditions, or undefined where no ring is
// expected. In "needs one" the groups are [false], [true] and [false, true], so the second one
// alone makes it ring.
test.each<[string, RuleCondition[], string[], boolean[] | undefined]>([
  ['rings', [always], [], [true]],
  ['is silent', [never], [], undefined],
  ['needs both', [always, never], ['AND'], undefined],
  ['needs one', [never, always, calm, moist], ['OR', 'OR', 'AND'], [false, true, false, true]],
  ['binds by "and" first', [calm, never, warm], ['AND', 'OR'], [false, false, true]],
])('an alarm that a grower sets %s', (name, conditions, conditionRelationShip, met) => {
  const grower = as('9000000001')
  alarmRules.saveRule.call(grower, { name, conditions, conditionRelationShip, plots: [] })
  const [alarm] = alarms.find((row) => row.name === name)
  const rings = () => alertsOf(grower.signedIn()).filter(({ rule }) => rule?.name === name)
  // The alarm is on no plot yet, so there is nothing to evaluate.
  expect(rings()).toEqual([])
  alarmRules.applyRuleToPlot.call(grower, alarm!._id, ['plot-thompson'])
  const expected = met ? [expect.objectContaining({ conditonEvaluationArray: met })] : []
  expect(rings()).toEqual(expected)
  // It tells once that it holds, whatever else is said of it.
  const same = structuredClone({ conditions, conditionRelationShip })
  // The remembered state is tied to the conditions and their relations alone; a new description
  // leaves it standing, and the alarm does not ring again.
  alarmRules.updateRule.call(grower, { _id: alarm!._id, name, description: 'Look at the nets', ...same, plots: [] })
  expect(rings()).toEqual(expected)
  // Three hours are past the pause of ten minutes between looks, so the conditions really are
  // evaluated again. They still hold, which is no new start.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 3 * HOUR })
  expect(rings()).toEqual(expected)

  alarmRules.applyRuleToPlot.call(grower, alarm!._id, [])
  // This look is needed, not just a check: it happens while the alarm is off the plot and so drops
  // the remembered state. That is why putting it back rings a second time.
  expect(rings()).toEqual(expected)
  alarmRules.applyRuleToPlot.call(grower, alarm!._id, ['plot-thompson'])
  expect(rings()).toEqual([...expected, ...expected])
})

test('an alarm rings for a night through which nobody looked', () => {
  const grower = as('9000000001')
  const condition: RuleCondition = { isAvg: false, parameter: 'LDR', operator: 'LESS_THAN', value: 1, timePeriod: 2 }
  // 06:30 UTC, which is noon in India.
  const noon = Math.floor(Date.now() / DAY) * DAY + 6.5 * HOUR
  vi.useFakeTimers({ toFake: ['Date'], now: noon })
  alarmRules.saveRule.call(grower, { name: 'Dark', conditions: [condition], conditionRelationShip: [], plots: [] })
  const [alarm] = alarms.find(({ name }) => name === 'Dark')
  alarmRules.applyRuleToPlot.call(grower, alarm!._id, ['plot-thompson'])
  const rings = () => alertsOf(grower.signedIn()).filter(({ rule }) => rule?.name === 'Dark')
  // The first look sets the moment from which later ones catch up. Without it the look a day later
  // would evaluate only its own moment and miss the night.
  expect(rings()).toEqual([])
  // One day is also the furthest that a look reaches back, so every hour since noon is still
  // evaluated.
  vi.setSystemTime(noon + DAY)
  // A single ring at about eight in the evening: all readings of the two hours before must be
  // below 1, and the hours that follow only continue it.
  expect(rings().map(({ datetime }) => Math.round((Number(datetime) - noon) / HOUR))).toEqual([8])
})
