/*
 * Runs stageProgress over one small season and compares the stage names and the two bar widths.
 */
import { expect, test } from 'vitest'
import { stageProgress } from './stageProgress'

/**
 * Degree days 201 to 209 lie in no stage, and Fruit has no length, so its progress counts as 0.
 */
const stages = [
  { stageName: 'Leaves', stageStartGDD: 0, stageEndGDD: 100 },
  { stageName: 'Flowers', stageStartGDD: 100, stageEndGDD: 200 },
  { stageName: 'Fruit', stageStartGDD: 210, stageEndGDD: 210 },
]

// Solid is 0.9 and striped 1.1 times the progress: 95 gives 85.5 and 104.5, capped at 100. Striped
// never falls below 4 within a stage.
test.each([
  [5, 'Leaves', 'Flowers', 4.5, 4],
  [10, 'Leaves', 'Flowers', 9, 11],
  [50, 'Leaves', 'Flowers', 45, 4],
  [95, 'Leaves', 'Flowers', 85.5, 100],
  [100, 'Leaves', 'Flowers', 90, 100],
  [105, 'Flowers', 'Fruit', 0, 5.5],
  [210, 'Fruit', undefined, 0, 4],
  [205, undefined, undefined, 0, 0],
  [undefined, undefined, undefined, 0, 0],
])('with %s degree days: %s, then %s', (gdd, current, next, solid, striped) => {
  const at = stageProgress(stages, gdd)
  expect([at.seasonEnded, at.current, at.next]).toEqual([false, current, next])
  expect([at.solid, at.striped]).toEqual([expect.closeTo(solid), expect.closeTo(striped)])
})

test('past the last stage the season is over', () => {
  expect(stageProgress(stages, 211).seasonEnded).toBe(true)
  expect(stageProgress([], 211).seasonEnded).toBe(false)
})
