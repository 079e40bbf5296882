/*
 * Pins the badge letters: two words at most count, and a blank one gives K.
 */
import { expect, test } from 'vitest'
import { initials } from './names'

test.each([
  ['Green Valley', 'GV'],
  ['Green Valley Farm', 'GV'],
  ['Terrace', 'T'],
  [' Terrace', 'KT'],
  ['', 'K'],
  [undefined, 'K'],
])('initials of %j are %s', (name, letters) => expect(initials(name)).toBe(letters))
