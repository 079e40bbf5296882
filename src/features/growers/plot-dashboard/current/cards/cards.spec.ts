/*
 * Checks the figures and labels on the dashboard cards: water need, vapour pressure deficit, age
 * of an advice, drip run time and extremes. Where the present time matters it is passed in, so the
 * results don't hang on the clock.
 */
import { expect, test } from 'vitest'
import { adviceAge } from '@/format'
import { extremesOf } from '../../readings'
import { etoRows, vpdRows } from './derived'
import { dripRunTime } from './irrigation'

const at = (hour: number, minute = 0) => new Date(2026, 2, 5, hour, minute)
/**
 * The slots end at 23:00 of the day that `at` uses, so late hours run out of forecast.
 */
const hours = Array.from({ length: 24 }, (_, hour) => `2026-03-05 ${String(hour).padStart(2, '0')}:00`)

test('evapotranspiration follows the crop factor; nothing measured is no zero', () => {
  // With the factor 0.85, 4.2 becomes 3.57 and 4 becomes 3.40, while 0 counts as no forecast and
  // shows a dash.
  const days = [4.2, 4, 0].map((evapoTranspiration, day) => ({ date: `2026-03-0${day + 5}`, evapoTranspiration }))
  expect(etoRows(days, '0.85')).toEqual([
    { label: 'Today, 9:00 AM', value: '3.57' },
    { label: '6 Mar', value: '3.40' },
    { label: '7 Mar', value: '—' },
  ])
})

// At 14:20 the first slot is 15:00; at 21:30 just 22:00 and 23:00 are left, and at 23:30 none.
test('the vapour pressure deficit shows the next five hours, as far as they are forecast', () => {
  const report = { forecastedVPD: { vpd: hours.map((time) => ({ time, vpd: 1.2 })) } }
  const labels = (hour: number, minute: number) => vpdRows(report, at(hour, minute)).map(({ label }) => label)
  expect(labels(14, 20)).toEqual([3, 4, 5, 6, 7].map((hour) => `Today, ${hour}:00 PM`))
  expect(labels(21, 30)).toHaveLength(2)
  expect(labels(23, 30)).toEqual([])
})

// An age of -1 lies in the future. The blank after "1 Hr" belongs to the hours part and stays when
// no minutes follow.
test('an irrigation advice is old after a day, and its time is told in hours and minutes', () => {
  const age = (hours: number) => adviceAge(new Date(at(12).getTime() - hours * 3_600_000), at(12))
  expect([age(-1), age(12), age(30), age(50)]).toEqual([undefined, undefined, '1 day', '2 days'])
  expect([0, 45, 60, 90].map(dripRunTime)).toEqual(['', '45 Min', '1 Hr ', '1 Hr 30 Min'])
})

// Times fall from 20:00 by an hour each, so the 25 of 19:00 wins over that of 17:00.
test('of equal readings the latest is the least or the most', () => {
  const readings = [20, 25, 18, 25, 18].map((value, hour) => ({ value, datetime: new Date(2026, 0, 2, 20 - hour) }))
  expect(extremesOf(readings)).toEqual({ current: readings[0], min: readings[2], max: readings[1] })
  const unreadable = { value: NaN, datetime: new Date(2026, 0, 2, 21) }
  expect(extremesOf([unreadable, ...readings])).toEqual({ current: unreadable, min: readings[2], max: readings[1] })
  expect(extremesOf([])).toEqual({})
})
