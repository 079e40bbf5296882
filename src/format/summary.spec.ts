/*
 * Checks the least, the most, the total and the average of one short trend.
 */
import { expect, test } from 'vitest'
import { summaryOf } from './summary'

test('sums up a trend; the first of equal readings counts', () => {
  const points = [4, 2, 2, 9, 9].map((value, day) => ({ value, datetime: new Date(2026, 0, day + 1) }))
  // 26 / 5 = 5.2.
  expect(summaryOf(points)).toEqual({ min: points[1], max: points[3], total: 26, average: 5.2 })
})
