/*
 * Checks the last locked moment and the first free one after a restart, with fixed times for
 * `now`.
 */
import { expect, it } from 'vitest'
import { isLocked } from './restartLock'

// Restarted on 03/15/2024, a device is locked up to and including midnight of April 2; one
// millisecond later it is free.
it.each([
  ['03/15/2024', new Date(2024, 2, 15), true],
  ['03/15/2024', new Date(2024, 3, 2), true],
  ['03/15/2024', new Date(2024, 3, 2, 0, 0, 0, 1), false],
  ['01/31/2024', new Date(2024, 1, 2), true],
  ['01/31/2024', new Date(2024, 1, 3), false],
  ['12/05/2024', new Date(2025, 0, 1, 12), true],
  ['', new Date(2024, 1, 2), false],
])('a device restarted on %s cannot be paused at %s: %s', (restartedOn, now, locked) => {
  expect(isLocked({ restartData: { restartedOn } }, now)).toBe(locked)
  expect(isLocked({}, now)).toBe(false)
})
