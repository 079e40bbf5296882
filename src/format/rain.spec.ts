/*
 * Holds the borders between the rain words, with both chance functions run on the same input, and
 * the cap on rainfall labels.
 */
import { expect, test } from 'vitest'
import { chanceOfRain, chanceOfRainOver30, rainfallAmountLabel } from './rain'

test.each([
  [29.9, undefined, 'no', 'no'],
  [30, undefined, 'low', 'no'],
  [31, undefined, 'low', 'low'],
  [50, undefined, 'medium', 'medium'],
  [85, undefined, 'high', 'high'],
  [90, 1, 'no', 'no'],
  [90, null, '—', '-'],
  [0, 3, 'low', 'low'],
  [0, 5, 'medium', 'medium'],
  [undefined, 8, 'high', 'high'],
  [undefined, undefined, '—', '-'],
])('%s %% and %s mm: %s', (chance, rain, word, firstGeneration) => {
  expect([chanceOfRain(chance, rain), chanceOfRainOver30(chance, rain)]).toEqual([word, firstGeneration])
})

// Below the cap the text comes back as given, last zero included; a dash parses to NaN, which is
// not >= 50.
test.each([
  ['49.990', 'MM', '49.990'],
  ['50.000', undefined, '50+'],
  [1.99, 'INCHES', '1.99'],
  [2, 'INCHES', '2+'],
  ['—', 'MM', '—'],
] as const)('%s %s of rain is shown as %s', (amount, unit, label) =>
  expect(rainfallAmountLabel(amount, unit)).toBe(label),
)
