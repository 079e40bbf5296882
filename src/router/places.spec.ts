/*
 * Walks placeAfter along one trail, which the module keeps between calls, so each step rests on
 * those before it.
 */
import { expect, it } from 'vitest'
import { newPlace, placeAfter } from './places'

it('knows the place of a page only for who comes back to it', () => {
  let place = newPlace('/plots')
  /** Leaves the page so far down, and tells how far down the next one begins. */
  const go = (scrollTop: number, path: string) => {
    // Written on the old place before moving on: that object stays in the trail and brings the
    // number back.
    place.scrollTop = scrollTop
    place = placeAfter(place, path)
    return place.scrollTop
  }
  const { kept } = place
  expect(go(900, '/plot/7')).toBe(0)
  expect(go(50, '/plot/7/sensor')).toBe(0)
  expect(go(10, '/plot/7')).toBe(50)
  expect(go(60, '/plots')).toBe(900)
  expect(place.kept).toBe(kept)
  expect(go(300, '/plots'), 'built anew').toBe(0)
  expect(place.kept).not.toBe(kept)
  expect(go(300, '/alerts')).toBe(0)
  expect(go(0, '/farms')).toBe(0)
  // The page before is /alerts, not /plots, so an older visit doesn't count.
  expect(go(0, '/plots'), 'by another way').toBe(0)
})
