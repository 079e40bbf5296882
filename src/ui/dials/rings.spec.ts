/*
 * Checks how a reading becomes the length, direction and danger of a ring.
 */
import { expect, test } from 'vitest'
import { ringOf, type RingKind } from './rings'

const SILT = 'KIRVO_SOIL_SILT'

// Tension fills the ring backwards: 110 of 220 leaves 50 percent. A reading of 30 is below the 35
// of silt, but without a soil the limit of sandy soil holds, 25.
test.each<[RingKind, unknown, string | undefined, number, boolean]>([
  ['temperature', 30, undefined, 50, false],
  ['temperature', '39.9', undefined, 66.5, false],
  ['temperature', 40, undefined, 66.67, true],
  ['temperature', 10, undefined, 16.67, true],
  ['temperature', 0, undefined, 0, true],
  ['humidity', 100, undefined, 100, false],
  ['humidity', undefined, undefined, 0, false],
  ['soilMoisture', 110, 'KIRVO_SOIL_UNKNOWN', 50, false],
  ['soilMoisture', 11, undefined, 95, false],
  ['soilMoisture', 10, SILT, 95.45, true],
  ['soilMoisture', 30, SILT, 86.36, false],
  ['soilMoisture', 30, undefined, 86.36, true],
])('%s %s on %s', (kind, reading, soil, length, danger) => {
  const ring = ringOf(kind, reading, soil)
  expect(ring.length).toBeCloseTo(length, 2)
  expect([ring.danger, ring.clockwise]).toEqual([danger, false])
})

// -6 of 60 is a share of -10 percent, whose sign sets the direction.
test('frost turns the other way', () => {
  expect(ringOf('temperature', -6)).toEqual({ length: 10, clockwise: true, danger: true })
})
