/*
 * Runs the same values through the number formats, which differ in how they treat zero, negative
 * and missing input.
 */
import { expect, test } from 'vitest'
import { mathRoundOf, roundOf, roundOfOrHyphen, roundOfRainFall } from './numbers'

// `toEqual` tells -0 from 0, so the whole number for -0.0001 must have lost its sign. Halves go
// up, hence -2 for -2.5.
test.each([
  [3, '3.00', 3, '3.000'],
  [12.3, '12.30', 12, '12.300'],
  ['12.6', '12.60', 13, '12.600'],
  [2.5, '2.50', 3, '2.500'],
  [-2.5, '-2.50', -2, '—'],
  [-0.0001, '0.00', 0, '0.000'],
  [0.0001, '0.00', 0, '0.000'],
  [0, '0.00', 0, '—'],
  ['', '—', 0, '—'],
  [null, '—', 0, '—'],
  [undefined, '—', 0, '—'],
  [NaN, '—', 0, '—'],
  [Infinity, '—', '—', '—'],
  ['abc', '—', '—', '—'],
  ['12 kg', '—', '—', '—'],
])('%j reads %s, %s and as rain %s', (value, decimals, whole, rain) => {
  expect([roundOf(value), mathRoundOf(value), roundOfRainFall(value)]).toEqual([decimals, whole, rain])
  expect(roundOfOrHyphen(value)).toBe(decimals === '—' ? '-' : decimals)
})
