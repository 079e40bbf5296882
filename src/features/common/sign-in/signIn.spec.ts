/*
 * Checks the password hints and the reading and masking of mobile numbers with plain inputs and
 * results.
 */
import { expect, test } from 'vitest'
import { copiedNumber, maskedNumber } from './mobileNumber'
import { hintsMet } from './passwordHints'

// Hints come in the order of `HINTS`; `Abc1` misses `minLength` with four of six characters.
test.each([
  ['Abc1', ['upperCase', 'lowerCase', 'oneNumber']],
  ['Abc1.def', ['upperCase', 'lowerCase', 'oneNumber', 'specialCharacter', 'minLength']],
  ['a-bcde', ['lowerCase', 'specialCharacter', 'minLength']],
  ['', []],
])('the hints that %j meets', (password, met) => {
  expect(hintsMet(password)).toEqual(met)
})

test('a number is masked as growers know it from their messages', () => {
  expect(maskedNumber('1234567890')).toBe('123XXXXX890')
})

// `9198765432` keeps its 91, because a prefix is dropped only if ten digits follow.
test.each([
  ['+91 98765 43210', '9876543210'],
  ['0091-98765-43210', '9876543210'],
  ['+९१ ९८७६५ ४३२१०', '9876543210'],
  ['919876543210', '9876543210'],
  ['09876543210', '9876543210'],
  ['9198765432', '9198765432'],
  ['98765', undefined],
])('a number copied as %s is %s', (copied, number) => {
  expect(copiedNumber(copied)).toBe(number)
})
