/*
 * Checks how a forecast answer is made ready to show: which hours the table holds, what days are
 * called, which records are dropped and how rain is written. The dates sit on New Year's Eve, so
 * that the step into the next month and year is covered as well.
 */
import { expect, test } from 'vitest'
import { daysAhead } from '@/format'
import type { ForecastDayRecord } from './backend'
import { dayName, hoursAhead, rainAmount, readableDays } from './days'

/**
 * The hours end at 23:00, as on a day partly over: 5 hours start at 24 - 5 = 19:00.
 */
const day = (date: string, hours: number): ForecastDayRecord => ({
  date,
  day: {},
  hour: Array.from({ length: hours }, (_, hour) => ({ time: `${date} ${24 - hours + hour}:00` })),
})

// In the first case 5 hours of day 1 leave room for 19 of day 2, whose last is 18:00.
test.each([
  ['goes on into tomorrow', [5, 24], 24, '1 19:00', '2 18:00'],
  ['has every hour once when today is over', [0, 20], 20, '2 4:00', '2 23:00'],
  ['makes do with one day', [3], 3, '1 21:00', '1 23:00'],
  ['is empty without a day', [], 0, undefined, undefined],
])('the table of hours %s', (_, lengths, count, first, last) => {
  const hours = hoursAhead(lengths.map((length, index) => day(String(index + 1), length)))
  expect([hours.length, hours[0]?.time, hours.at(-1)?.time]).toEqual([count, first, last])
})

test.each([
  ['2026-12-30', 'today'],
  ['2026-12-31', 'today'],
  ['2027-01-01', 'tomorrow'],
  ['2027-01-02', '02/01'],
])('on New Year’s Eve %s is called %s', (date, name) => {
  // The last minute and the first of the day give the same names, as only the calendar date
  // counts.
  expect(dayName(date, new Date(2026, 11, 31, 23, 59))).toBe(name)
  expect(dayName(date, new Date(2026, 11, 31))).toBe(name)
})

test('a faulty day or hour takes no other with it, and days that are over are left out', () => {
  const hour = [{ time: '2026-12-31 09:00' }, {}, null] as ForecastDayRecord['hour']
  const days = readableDays([{ date: '2026-12-30', day: {} }, { day: {} }, { date: '2026-12-31', hour }])
  expect(days.map(({ date }) => date)).toEqual(['2026-12-30', '2026-12-31'])
  expect(daysAhead(days, new Date(2026, 11, 31, 23))).toEqual([
    { date: '2026-12-31', day: {}, hour: [{ time: '2026-12-31 09:00' }] },
  ])
})

test('rain is told in the grower’s unit, up to a cap', () => {
  // A missing unit is treated like MM.
  expect([rainAmount('MM', 0.25, 9), rainAmount(undefined, 63, 9), rainAmount('MM', 0, 9)]).toEqual([
    '0.250',
    '50+',
    '—',
  ])
  expect([rainAmount('INCHES', 9, 1.5), rainAmount('INCHES', 9, 2.5)]).toEqual(['1.500', '2+'])
})
