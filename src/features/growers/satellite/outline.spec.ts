/*
 * Pins down the geometry and number helpers of `outline` with small worked figures: boxes, the
 * starting square, closing a ring, and acres.
 */
import { expect, it } from 'vitest'
import { acres, boxOf, closed, squareAround } from './outline'

it('finds the box of an outline on any side of the earth', () => {
  expect(
    boxOf([
      [9.5, 9.99],
      [10.2, 10.01],
      [9.5, 9.99],
    ]),
  ).toEqual({ north: 10.01, south: 9.99, east: 10.2, west: 9.5 })
  // All coordinates are negative here, so an extreme that started from 0 would show up as a wrong
  // north or east.
  expect(
    boxOf([
      [-70.1, -33],
      [-70.2, -33.5],
      [-69.9, -32],
    ]),
  ).toEqual({ north: -32, south: -33.5, east: -69.9, west: -70.2 })
  expect(boxOf([])).toBeUndefined()
})

it('begins with a closed square that measures the same everywhere', () => {
  const ring = squareAround({ lat: 18.5, lng: 74 })
  const [[east, north]] = ring as [[number, number]]
  expect([ring.length, ring.at(-1)]).toEqual([5, ring[0]])
  // 0.1 km is 0.1 * 360 / 40,075 = 0.000898 degrees; times 0.7071 for the diagonal gives 0.000635.
  // East is that divided by cos 18.5°, about 0.948.
  expect(north - 18.5).toBeCloseTo(0.000635, 6)
  expect(east - 74).toBeCloseTo(0.00067, 6)
})

it('closes a boundary that was stored open, and leaves the others alone', () => {
  const open: [number, number][] = [
    [74, 18],
    [75, 18],
    [75, 19],
  ]
  expect(closed(open)).toEqual([...open, open[0]])
  // The second pass must add nothing: three corners become four and stay four.
  expect(closed(closed(open))).toHaveLength(4)
  expect(closed([])).toEqual([])
})

it('writes square metres as acres', () => {
  expect([acres(10_000), acres(0), acres(undefined)]).toEqual(['2.47', '0.00', '—'])
})
