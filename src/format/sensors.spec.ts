/*
 * Checks how raw readings become shown values, units and names, with the edge cases of text, null
 * and too low humidity.
 */
import { expect, test } from 'vitest'
import { convertHertz, convertValueByParam, getSensorName, getUnitOfSensor } from './sensors'

test.each([
  ['PRES', 950, 9.5],
  ['HUM', 5, 8],
  ['HUM', 7.99, 8],
  ['HUM', 8, 8],
  ['HUM', '45.5', 45.5],
  ['TC', '27.4 C', 27.4],
  ['TC', 'warm', NaN],
  ['TC', null, undefined],
  ['WV', 'NE', 'NE'],
  ['SOIL_B', '1000', convertHertz(1000)],
  ['PLV2', 12.5, 12.5],
])('%s %j is shown as %s', (code, raw, shown) => expect(convertValueByParam(code, raw)).toBe(shown))

test('only rain follows the unit for rain', () => {
  expect(convertValueByParam('PLV2', 10, 'INCHES', 0.04)).toBe(0.4)
  expect(convertValueByParam('TC', 10, 'INCHES', 0.04)).toBe(10)
  expect([getUnitOfSensor('PLV3', 'INCHES'), getUnitOfSensor('PLV3'), getUnitOfSensor('TC', 'INCHES')]).toEqual([
    'inches',
    'mm',
    '°C',
  ])
})

// For 1000 Hz: (150940 - 19740) / (2887.5 - 137.5) = 131200 / 2750 = 47.709.
test.each([
  [1000, 47.709],
  [5000, 3.653],
])('%s Hz is %s centibar', (hertz, centibar) => expect(convertHertz(hertz)).toBeCloseTo(centibar, 3))

// 0 lies below the pole of the formula at about 47.6 Hz, where it would give a negative tension.
test('a soil sensor that is not plugged in reads nothing', () => expect(convertHertz(0)).toBeNaN())

test('codes without a unit or a name', () => {
  expect(getUnitOfSensor('WV')).toBeUndefined()
  expect(getSensorName('RSSI')).toBe('RSSI')
})
