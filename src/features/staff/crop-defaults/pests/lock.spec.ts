/*
 * Checks the one-hour lock at its edges: 3599 seconds ago still locks, 3600 doesn't, and a run
 * dated ahead does.
 */
import { expect, test } from 'vitest'
import { isLocked } from './lock'

const now = Date.UTC(2026, 5, 1, 12)
test.each([
  [59 * 60 + 59, true],
  [60 * 60, false],
  [-5, true],
])('models that ran %i seconds ago are locked: %s', (seconds, locked) =>
  expect(isLocked(new Date(now - seconds * 1000), now)).toBe(locked),
)
test('models that never ran are free', () => expect(isLocked(undefined, now)).toBe(false))
