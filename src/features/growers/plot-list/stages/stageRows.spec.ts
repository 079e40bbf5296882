/*
 * Checks how degree days place a crop among its stages and when a change between two stages is
 * announced. `stageRows` is reduced to one letter per stage plus the announced change, so that one
 * table covers both.
 */
import { expect, test } from 'vitest'
import { changeTransition } from './changeTransition'
import { stageRows } from './stageRows'

const stages = [0, 100, 200, 300, 400].map((start, n) => ({
  stageName: `S${n + 1}`,
  stageStartGDD: start,
  stageEndGDD: start + 100,
}))
/**
 * "completed" and "current" both shorten to `c`, so 495 and 600 look alike here; the next test
 * tells them apart.
 */
const states = (gdd: number) =>
  stageRows(stages, gdd)
    .map(({ state }) => state[0])
    .join('')
const transition = (gdd: number) => {
  const found = stageRows(stages, gdd).find((row) => row.transition)?.transition
  return found && `${found.fromStage} to ${found.toStage}`
}

// 200 is the end of S2 and the start of S3: S3 is current at 0 percent, hence "S2 to S3". 295 is
// 95 percent of S3.
test.each([
  [250, 'cccnu', undefined],
  [200, 'cccnu', 'S2 to S3'],
  [295, 'cccnu', 'S3 to S4'],
  [5, 'cnuuu', undefined],
  [495, 'ccccc', undefined],
  [600, 'ccccc', undefined],
  [-1, 'uuuuu', undefined],
])('%d degree days', (gdd, expected, between) => {
  expect(states(gdd)).toBe(expected)
  expect(transition(gdd)).toBe(between)
})

test('a stage without a span is not yet begun, and the crop past the last stage has no current one', () => {
  const [only] = stageRows([{ stageName: 'A', stageStartGDD: 5, stageEndGDD: 5 }], 5)
  expect(only).toMatchObject({ state: 'current', solid: 0 })
  expect(stageRows(stages, 600).some(({ state }) => state === 'current')).toBe(false)
})

test.each([
  ['while nothing is known', undefined, 'Old to New'],
  ['early in the stage', 205, 'Old to New'],
  ['in the middle of it', 250, undefined],
  ['near its end', 295, 'New to S4'],
  ['near the end of the last one', 495, undefined],
])('a new stage, %s', (_, gdd, between) => {
  const found = changeTransition({ previousStage: 'Old', currentStage: 'New' }, gdd ? { stages, gdd } : undefined)
  expect(found && `${found.fromStage} to ${found.toStage}`).toBe(between)
})
