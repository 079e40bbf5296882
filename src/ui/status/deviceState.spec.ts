/*
 * Pins the limits at which the charge, signal or silence of a device changes what is shown, mostly
 * with values at or just beside them. Times are given as minutes before now, because only their
 * age counts.
 */
import { expect, test } from 'vitest'
import { clockAhead, hoursSince } from '@/format'
import { batteryIcon, signalOf, silenceWarning } from './deviceState'

// Each limit belongs to its own step: 10 still shows 10, while 10.5 moves on to 25. Only an exact
// 0 is empty, so -5 falls to the first step.
test.each([
  [-5, '10'],
  [0, '0'],
  [10, '10'],
  [10.5, '25'],
  [50, '50'],
  [75, '75'],
  [150, '100'],
])('a charge of %s %% shows the battery at %s', (charge, step) => {
  expect(batteryIcon(charge)).toBe(`/battery/${step}.svg`)
})

test('an unknown charge has no battery', () => {
  expect([undefined, null, NaN].map(batteryIcon)).toEqual([undefined, undefined, undefined])
})

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000)

// Here a limit opens the next step: 19 is good, 20 very good. At 181 minutes the three hours are
// over, and the strength no longer matters.
test.each([
  [1, 120, 'no-rssi'],
  [5, 120, 'marginal-signal'],
  [5, 181, 'no-rssi'],
  [12, 1, 'bad-signal'],
  [19, 1, 'good-signal'],
  [20, 1, 'very-good-signal'],
  [31, 1, 'excellent-signal'],
  [99, 1, 'no-rssi'],
  [0, 1, 'no-rssi'],
])('strength %s, heard %s minutes ago: %s', (strength, minutes, icon) => {
  expect(signalOf(strength, minutesAgo(minutes))?.icon).toBe(`/${icon}.svg`)
})

test('signals without a time or beyond the scale', () => {
  expect(signalOf(20)?.icon).toBe('/no-rssi.svg')
  // Below -1 there is no icon at all, not even the one for no signal.
  expect(signalOf(-3, new Date())).toBeUndefined()
})

test.each([
  [2.99, undefined],
  [3, 'after_3_hours_before_24_hours'],
  [30, 'after_24_hours_before_48_hours'],
  [48, 'after_48_hours'],
  [NaN, undefined],
])('silent for %s hours: %s', (hours, end) => {
  expect(silenceWarning(hours)).toBe(end && `device_restart_alert_message_${end}`)
})

test('a phone whose clock is a day ahead takes no healthy device for silent', () => {
  const heard = minutesAgo(24 * 60 + 5)
  expect(silenceWarning(hoursSince(heard))).toBeDefined()
  // Takes the day off again: of 24 hours and 5 minutes, 5 minutes remain.
  clockAhead.value = 24 * 60 * 60_000
  expect(silenceWarning(hoursSince(heard))).toBeUndefined()
  // The shift is shared state and would reach later tests.
  clockAhead.value = 0
})
