/*
 * Takes each entered value to its stored form and back again, so that the two conversions can't
 * drift apart.
 */
import { expect, test } from 'vitest'
import { convertCentibarToHertz, convertRuleValueForDisplay } from './storedValues'

test.each([
  ['SOIL_B', 0, 7646.403242147923, 0],
  ['SOIL_C', 25, 1679.3396970438662, 25],
  ['SOIL_B_C_AVERAGE', 25.4, 1659.0927403110145, 25],
  ['SOIL_E', 200, 298.7743620655013, 200],
  ['PRES', 1013.25, 101325, 1013.25],
  ['PRES', 1013.35, 101335, 1013.35],
  ['TC', -5, -5, -5],
  ['HUM', 5, 5, 5],
  ['PLV2', 12.5, 12.5, 12.5],
])('an alarm at %s %s is stored as %s and shown as %s', (parameter, entered, stored, shown) => {
  expect(convertCentibarToHertz(parameter, entered)).toBeCloseTo(stored, 8)
  // The way back starts from the computed value, not the rounded one in the table. `toBe` also
  // tells 0 from -0, which matters for the first row.
  expect(convertRuleValueForDisplay(parameter, convertCentibarToHertz(parameter, entered))).toBe(shown)
})
