/*
 * Pins the readable form of each kind of value; a missing item in a list leaves its comma, as in
 * "name: A,".
 */
import { expect, test } from 'vitest'
import { plainText } from './plainText'

test.each([
  ['Sandy loam', 'Sandy loam'],
  [0.1 + 0.2, '0.3'],
  [false, 'false'],
  [null, ''],
  [new Date(2024, 2, 5, 15, 7), 'Mar 5th 2024, 03:07 PM'],
  [['TEMP', 'HUM'], 'TEMP,HUM'],
  [{ type: 'BLACK', depth: { primary: 6 } }, 'type: BLACK, depth: primary: 6'],
  [[{ name: 'A' }, undefined], 'name: A,'],
])('%j reads as %j', (value, text) => expect(plainText(value)).toBe(text))
