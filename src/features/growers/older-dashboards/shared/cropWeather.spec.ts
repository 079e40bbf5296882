/*
 * Checks `judgeAir` against a table of crops, air and hours, passing the time in so that the clock
 * plays no part.
 */
import { expect, test } from 'vitest'
import { judgeAir } from './cropWeather'

const at = (hour: number) => new Date(2026, 2, 5, hour)

test.each([
  ['EGGPLANT', 22, 50, 12, 'normal', false, false],
  ['EGGPLANT', -1, 50, 12, 'bad', true, false],
  ['GRAPE', 25, 60, 12, 'good', false, false],
  ['GRAPE', 22, 70, 12, undefined, true, false],
  ['GRAPE', 30, 40, 12, undefined, false, true],
  ['TOMATO', 9.5, 50, 18, 'normal', false, false],
  ['TOMATO', 9.5, 50, 6, 'bad', true, false],
  ['TOMATO', NaN, NaN, 6, undefined, false, false],
  ['KIWI', 20, 50, 6, undefined, false, false],
])('%s at %d °C, %d % and %d o’clock: %s', (crop, warmth, damp, hour, condition, isBadTemperature, isBadHumidity) => {
  const judged = judgeAir({ cropIdentifier: `KIRVO_CROP_${crop}`, cropName: crop }, warmth, damp, at(hour))
  expect(judged).toMatchObject({ isBadTemperature, isBadHumidity })
  expect(judged.weather?.condition).toBe(condition)
})
