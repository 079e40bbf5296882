/*
 * Checks which stage's bands apply to a crop, by degree days first, then by days in the ground,
 * then by the default stage. Each band carries its stage's name as status, so the result shows
 * which stage was chosen.
 */
import { expect, test } from 'vitest'
import type { OptimumRangeStage } from '@/format'
import { rangesOfStage } from './optimumRange'

const band = (status: string) => [{ status, startRange: 0, endRange: 10 }]
const stages: OptimumRangeStage[] = [
  { gddStart: 0, gddEnd: 300, datStart: 0, datEnd: 20, ranges: band('first') },
  { gddStart: 301, gddEnd: 600, datStart: 21, datEnd: 60, ranges: band('second') },
  { gddStart: 'DEFAULT', gddEnd: 'DEFAULT', ranges: band('default') },
]
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000)

// 300.9 is rounded down to 300; unrounded it would fall between 300 and 301, into no stage.
// Missing degree days count as 0, whereas 'n/a' is no number, so 30 days choose 21 to 60.
test.each([
  ['a fraction still belongs to the stage that ends there', 300.9, undefined, 'first'],
  ['the next stage begins with its first degree day', 301, undefined, 'second'],
  ['a crop without degree days has just begun', undefined, undefined, 'first'],
  ['an old crop is in no stage', 900, undefined, 'default'],
  ['unreadable degree days leave the days in the ground', 'n/a', daysAgo(30), 'second'],
  ['without either nothing is known', 'n/a', null, 'default'],
])('%s', (_, gdd, transplantedOn, status) => {
  expect(rangesOfStage(stages, gdd, transplantedOn)?.[0]?.status).toBe(status)
})

test('without a stage for all others there are no ranges', () => {
  expect(rangesOfStage(stages.slice(0, 2), 900)).toBeUndefined()
})
