/*
 * Pins what passes as an address or a mobile number: after a leading 0, nine more digits are too
 * few.
 */
import { expect, it } from 'vitest'
import { EMAIL_OR_NUMBER } from './email'

it.each([
  ['asha@farm.example', true],
  ['Asha Kale asha.kale@farm.example', true],
  ['asha@[10.0.0.1]', true],
  ['9876543210', true],
  ['09876543210', true],
  ['0987654321', false],
  ['asha@farm', false],
  ['asha at farm.example', false],
])('takes %s: %s', (typed, taken) => {
  expect(EMAIL_OR_NUMBER.test(typed)).toBe(taken)
})
