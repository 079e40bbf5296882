/*
 * Checks what is typed for age ranges and postal codes, with spaces, stray commas and letters
 * among it.
 */
import { expect, it } from 'vitest'
import { isAgeRange } from './ages/range'
import { pincodesFrom, wrongPincode } from './zones/pincodes'

// 5 to 5.5 fails because both ends are cut to 5. 9 to 10 would fail if the ends were compared as
// text.
it.each([
  ['5', '5', false],
  ['5', '5.5', false],
  ['5', '6', true],
  [' 12 ', '13', true],
  ['12a', '13', false],
  ['-3', '0', true],
  ['9', '10', true],
])('from %s to %s', (min, max, passes) => expect(isAgeRange({ min, max })).toBe(passes))

it('needs no end where there is none', () => {
  expect(isAgeRange({ min: '8', max: '', noUpperCap: true })).toBe(true)
  expect(isAgeRange({ min: 'x', max: '', noUpperCap: true })).toBe(false)
})

// Of several wrong entries the last is given back, untrimmed: `4220, 42200,422001` yields `
// 42200`. A lone comma leaves no entries, so the whole text comes back.
it.each([
  ['422001, 422002', undefined],
  ['422001,42200', '42200'],
  ['4220, 42200,422001', ' 42200'],
  ['4220011', undefined],
  ['42200A', '42200A'],
  ['422 001', '422 001'],
  ['422001\n422002', '422001\n422002'],
  ['422001, ,', ' '],
  [',', ','],
])('finds what is no pincode in %j', (typed, wrong) => expect(wrongPincode(typed)).toBe(wrong))

it('sends no empty pincodes', () => expect(pincodesFrom('422001, 422002,')).toEqual(['422001', '422002']))
