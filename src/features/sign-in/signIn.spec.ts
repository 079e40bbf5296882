/*
 * Pins down which hints a password meets, and in which order, and how a number is masked.
 */
import { expect, test } from 'vitest'
import { maskedNumber } from './mobileNumber'
import { hintsMet } from './passwordHints'

// The length hint lies between two rows: four characters miss `minLength`, six meet it.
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
