/*
 * Checks the split of a base amount into units, with the blanks that parts of 0 leave, against
 * exact strings.
 */
import { expect, test } from 'vitest'
import { quantity } from './quantity'

test.each([
  [250_000, 'SI', 'WEIGHT', '2 Quintal 50 kgs '],
  [2000, 'SI', 'WEIGHT', ' 2 kgs '],
  [1500.7, 'SI', 'WEIGHT', ' 1 kgs 500 grams'],
  [1004.9999999999999, 'SI', 'WEIGHT', ' 1 kgs 5 grams'],
  [1250, 'SI', 'VOLUME', '1 litre 250 ml'],
  [40, 'USU', 'WEIGHT', '2 LBS 8 OZ'],
  [64, 'USU', 'VOLUME', '2 QT '],
  [0, 'SI', 'WEIGHT', 'Out of Stock'],
  [40, 'SI', 'LENGTH', ''],
])('%s in %s %s is "%s"', (amount, standard, type, text) => expect(quantity(amount, { standard, type })).toBe(text))

// The counts are -0, -0 and -5, none above 0, so three empty parts join to two spaces.
test('a negative amount gives only blanks', () =>
  expect(quantity(-5, { standard: 'SI', type: 'WEIGHT' }).trim()).toBe(''))
