/*
 * Checks that pointer and arcs of a gauge share one scale.
 */
import { expect, test } from 'vitest'
import { layOutGauge } from './gauge'

const bands = (...ranges: [number, number][]) =>
  ranges.map(([startRange, endRange]) => ({ status: 'good', startRange, endRange }))

test('pointer and bands share the scale, in any order and wherever it begins', () => {
  const air = layOutGauge(bands([10, 35], [85, 35], [-40, 10]))!
  // The lowest bound is -40 and the span 125, so 10 turns to 50 * 180 / 125 = 72 and 100 goes
  // beyond the half circle.
  expect([10, 100].map(air.pointer)).toEqual([72, 201.6])
  expect(air.arcs.map(({ from, to }) => [from, to])).toEqual([
    [0, 72],
    [72, 108],
    [108, 180],
  ])
  expect(layOutGauge(bands([100, 150], [150, 200]))!.pointer(150)).toBe(90)
})

test('without a span there is no gauge', () => {
  expect(layOutGauge([])).toBeUndefined()
  expect(layOutGauge(bands([5, 5]))).toBeUndefined()
})
