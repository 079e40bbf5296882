import { expect, test } from 'vitest'
import { layOutGauge, type GaugeCategory } from './gauge'

const categories = (...ranges: [number, number][]): GaugeCategory[] => ranges.map((range) => ({ type: 'good', range }))

test('pointer and categories share the scale, in any order and wherever it begins', () => {
  const air = layOutGauge(categories([10, 35], [85, 35], [-40, 10]))!
  expect([10, 100].map(air.pointer)).toEqual([72, 201.6])
  expect(air.arcs.map(({ from, to }) => [from, to])).toEqual([
    [0, 72],
    [72, 108],
    [108, 180],
  ])
  expect(layOutGauge(categories([100, 150], [150, 200]))!.pointer(150)).toBe(90)
})

test('without a span there is no gauge', () => {
  expect(layOutGauge([])).toBeUndefined()
  expect(layOutGauge(categories([5, 5]))).toBeUndefined()
})
