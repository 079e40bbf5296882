/*
 * Checks who may read and change alarms, and which plots an alarm can be applied to. The tests
 * call the handlers directly with a caller as "this", and share one alarm in the world, so the
 * second relies on the first leaving it in place.
 */
import { expect, test } from 'vitest'
import { as } from '../../testing'
import { alarms, coldNight } from '../../world'
import { alarmRules } from './alarmRules'

const owner = as('9000000001')
const stranger = as('9000000002')
const viewer = as('9000000010')
const { _id: id } = coldNight
const plotsOf = () => alarms.get(id)!.plots

test('alarms are open to their own customer, and changed only by those who may', () => {
  const change = { ...coldNight, name: 'Mine' }
  expect(alarmRules.getRule.call(viewer, id)).toMatchObject({ name: coldNight.name })
  expect(() => alarmRules.getRule.call(stranger, id)).toThrow()
  expect(() => alarmRules.getAlert.call(stranger, 'alert-of-wet-leaves')).toThrow()
  for (const who of [stranger, viewer]) {
    expect(() => alarmRules.updateRule.call(who, change)).toThrow()
    expect(() => alarmRules.deleteRule.call(who, id)).toThrow()
    expect(() => alarmRules.applyRuleToPlot.call(who, id, [])).toThrow()
  }
  expect(alarms.get(id)).toEqual(coldNight)
})

test('an alarm watches only plots of its own customer that have the sensors', () => {
  const apply = (...plots: string[]) => alarmRules.applyRuleToPlot.call(owner, id, plots)
  // One plot of another customer fails the whole call, whereas a plot without the sensor is left
  // out and reported.
  expect(() => apply(...plotsOf(), 'plot-deshpande')).toThrow()
  expect(apply('plot-thompson', 'plot-seven')).toMatchObject({ notCompitablePlots: [{ _id: 'plot-seven' }] })
  expect(plotsOf()).toEqual(['plot-thompson'])

  const watched = { isAvg: true, parameter: 'EC', operator: 'LESS_THAN', value: 2 } as const
  alarmRules.updateRule.call(owner, { ...coldNight, conditions: [watched] })
  // The update marked the alarm as changed, so a plot that it watched already is judged again by
  // the new condition and dropped.
  expect(apply(...plotsOf())).toMatchObject({ notCompitablePlots: [{ _id: 'plot-thompson' }] })
  expect(plotsOf()).toEqual([])
})
