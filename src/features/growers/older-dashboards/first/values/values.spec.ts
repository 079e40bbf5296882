/*
 * Checks the value helpers of these dashboards, together with the air cards and the rain marks
 * that are built beside them. Most cases sit right on a limit or just past it, since that is where
 * a changed comparison would show. Plain numbers go in and texts, classes or keys come out, so
 * wording from the translations is part of what some tests expect.
 */
import { describe, expect, test } from 'vitest'
import type { ForecastDayRecord } from '@/features/growers/forecast'
import { t } from '@/texts'
import { rainBeside } from '../soil/rain'
import { airCards, type AirCard } from './airCards'
import { forecastGDD, gddInPercent } from './degreeDays'
import { leafWetnessHours, wetnessDuration } from './leafWetness'
import { degToDir, pointHour } from './pointHour'
import { cropWater, hpa, luxInterpretation, rainText } from './readings'
import { moistureStatus } from './soilMoisture'

describe('soil moisture', () => {
  // Each reading stands on a limit or just above it. On the default sandy soil 25 is still enough
  // moisture, while 25.5 already calls for irrigation.
  test.each([
    [
      'primary',
      undefined,
      [10, 20, 25, 25.5, 50, 50.5],
      'Too wet, Full of water, Enough moisture, Time to irrigate, Dry, Too dry',
    ],
    ['primary', 'KIRVO_SOIL_HEAVY_CLAY', [45, 55, 60], 'Enough moisture, Time to irrigate, Dry'],
    ['secondary', 'KIRVO_SOIL_HEAVY_CLAY', [45, 60, 70, 71], 'Wet, Just right, Dry, Too dry'],
    ['secondary', 'KIRVO_SOIL_SILT_LOAM', [40, 41], 'Wet, Just right'],
  ] as const)('of the %s root zone in %s', (depth, soil, readings, words) => {
    expect(readings.map((cb) => moistureStatus(depth, cb, soil)?.text).join(', ')).toBe(words)
  })

  test('goes by the bands of the crop first, each without its end; nothing is known without a reading', () => {
    // The colour is in capitals on purpose: the lookup puts it in lower case first. At 30 the band
    // has ended, so the sandy limits decide, and 30 lies in the irrigation range up to 40.
    const bands = [{ min: 20, max: 30, status: 'Fine', color: '#FFA000' }]
    expect(moistureStatus('primary', 20, undefined, bands)).toEqual({ text: 'Fine', look: 'yellow-label' })
    expect(moistureStatus('primary', 30, undefined, bands)?.look).toBe('warning-label')
    expect(moistureStatus('primary', undefined, undefined, bands)).toBeUndefined()
    expect(moistureStatus('secondary', NaN)).toBeUndefined()
  })
})

describe('a wet leaf', () => {
  // Readings a quarter of an hour apart; minutes past 59 roll over into the next hour.
  const every15Minutes = (...values: (number | string)[]) =>
    values.map((value, place) => ({ value, datetime: new Date(2026, 0, 1, 0, 15 * place) }))

  // A wet reading counts up to the next one, so the last adds nothing. With 'x' in the middle only
  // the first pair and the last pair count, 15 minutes each, which makes 0.5 hours.
  test.each([
    ['dries again', [1, 1, 0], 0.5],
    ['is wet to the last', [0, 1, 1, 1], 0.5],
    ['was wet at one reading alone', [0, 1], 0],
    ['with a reading that says nothing', [1, 1, 'x', 1, 0], 0.5],
  ])('%s', (_, values, hours) => expect(leafWetnessHours(every15Minutes(...values))).toBe(hours))

  test('all day long is so for 24 hours', () => {
    expect(wetnessDuration(24)).toMatch(/^24 \S+ 0 /)
    // 2.1 hours are 126 minutes, told as 2 hours and 6 minutes.
    expect(wetnessDuration(2.1)).toMatch(/^2 \S+ 6 /)
    expect(wetnessDuration(0)).toBeUndefined()
  })
})

test('degree days are cut to whole percent, and cold days take none away', () => {
  const day = (mintemp_c?: number, maxtemp_c?: number) =>
    ({ date: '', day: { mintemp_c, maxtemp_c } }) as ForecastDayRecord
  const gdd = { baseTemperature: 10, optimalGDD: 900 }
  // The means lie 5 above, 5 below and 3 above the base of 10. The day without temperatures gives
  // NaN, which is not above 0 and is passed over, so 5 + 3 = 8 remains.
  expect(forecastGDD(gdd, [day(10, 20), day(0, 10), day(), day(12, 14)])).toBe(8)
  expect(forecastGDD(gdd, [])).toBeUndefined()
  // 899 of 900 is 99.9 percent and must not be rounded up to 100.
  expect([gddInPercent(gdd, 899), gddInPercent(gdd, 1000), gddInPercent(gdd, undefined)]).toEqual([99, 111, undefined])
})

test('readings are written as these pages write them', () => {
  expect([hpa(95_000), hpa(0), hpa(undefined)]).toEqual(['950.00', '-', '-'])
  expect([rainText(0), rainText(1.5, 2), rainText(undefined)]).toEqual(['0.000', '1.50', '-'])
  expect([cropWater(4, 0.5), cropWater(4, 0), cropWater(0, 1), cropWater(4, undefined)]).toEqual([
    '2.00',
    '4.00',
    '-',
    '-',
  ])
  // Cuts off the 19 characters of "lux_interpretation_", so that only the word is compared.
  const light = [0, 10, 10.5, 200, 100_000, 100_001, undefined].map((lux) => luxInterpretation(lux)?.slice(19))
  expect(light).toEqual([
    undefined,
    'pitch_black',
    'very_dark',
    'dark_indoors',
    'direct_sunlight',
    undefined,
    undefined,
  ])
})

test.each([
  ['of today', new Date(), /^Highest today at /],
  ['of a day that is over', new Date(2024, 2, 5, 15), /^Highest 05 Mar 2024, 03:00 PM$/],
])('extremes %s are called so', (_, time, text) => {
  const temp = { min: 12, minTime: time, max: 31, maxTime: time }
  const [card] = airCards({ plotDetails: { _id: 'p', name: 'p' }, sensorMap: { TC: true }, temp, lastsync: time })
  const [{ name, date }] = card!.lines as [AirCard['lines'][0]]
  expect(`${t(name)} ${date}`).toMatch(text)
})

test('a day is told for the clock hour that comes next, however many hours are left of it', () => {
  const hour = [14, 15, 16].map((clock) => ({ time: `2026-01-01 ${clock}:00` }))
  const at = (clock: number) => pointHour({ date: '', day: {}, hour }, new Date(2026, 0, 1, clock, 20))?.time
  // At 23:20 the hour sought is 24, which no forecast hour bears.
  expect([at(14), at(23)]).toEqual(['2026-01-01 15:00', undefined])
  // Each point begins half a sector early: 11.25 / 22.5 + 0.5 is 1, so NNE. For 359 the sum is
  // 16.46, and the remainder by 16 leads back to N.
  expect([0, 11.25, 180, 202.5, 359, undefined].map(degToDir)).toEqual(['N', 'NNE', 'S', 'SSW', 'N', undefined])
})

test('rain marks the readings of the soil that are less than five minutes away', () => {
  const at = (minute: number, second = 0) => new Date(2026, 0, 1, 9, minute, second)
  const soil = [{ datetime: at(0), value: 12 }]
  const marks = (datetime: Date, value: number) => [...rainBeside(soil, [{ datetime, value }]).values()]
  // Five minutes sharp is already too far, and a rainfall of 0 leaves no mark even at the very
  // same time.
  expect([marks(at(4, 59), 2), marks(at(5), 2), marks(at(0), 0)]).toEqual([[2], [], []])
})
