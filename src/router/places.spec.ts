import { expect, it } from 'vitest'
import { placeAfter } from './places'

it('knows the place of a page only for who comes back to it', () => {
  expect(placeAfter('/plots', 900, '/plot/7')).toBe(0)
  expect(placeAfter('/plot/7', 50, '/plot/7/sensor')).toBe(0)
  expect(placeAfter('/plot/7/sensor', 10, '/plot/7')).toBe(50)
  expect(placeAfter('/plot/7', 60, '/plots')).toBe(900)
  expect(placeAfter('/plots', 300, '/plots'), 'built anew').toBe(0)
  expect(placeAfter('/plots', 300, '/alerts')).toBe(0)
  expect(placeAfter('/alerts', 0, '/farms')).toBe(0)
  expect(placeAfter('/farms', 0, '/plots'), 'by another way').toBe(0)
})
