/*
 * Checks the wording of both time labels against a fixed present, passed in so that the real clock
 * plays no part.
 */
import { expect, test } from 'vitest'
import { pointTime, sliderTime } from './chartTexts'

const now = new Date(2026, 11, 23, 15, 5)

// The 17th is six days back, the last to go by its weekday; the 16th, at seven, gets its date.
test.each([
  [23, 'Today at 3:05 AM', 'Today at\n03:05 AM'],
  [22, 'Yesterday at 3:05 AM', 'Yesterday at\n03:05 AM'],
  [17, 'Last Thursday at 3:05 AM', '17-12-26\n03:05 AM'],
  [16, '16 Dec 2026, 3:05 AM', '16-12-26\n03:05 AM'],
])('tells when a point of the line was (%i December)', (day, point, end) => {
  const at = new Date(2026, 11, day, 3, 5)
  expect([pointTime(at, now), sliderTime(at, now)]).toEqual([point, end])
})
