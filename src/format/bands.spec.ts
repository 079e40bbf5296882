/*
 * Checks the four ways to pick a band side by side, as they differ at the ends, in overlaps and
 * beyond the last band.
 */
import { expect, test } from 'vitest'
import { dialBand, gaugeBand, readingBand, soilMoistureBand } from './bands'

/**
 * `good` and `wet` overlap from 25 to 30, so 27 tells the first match from the last.
 */
const bands = [
  { status: 'dry', startRange: 0, endRange: 10 },
  { status: 'good', startRange: 10, endRange: 30 },
  { status: 'wet', startRange: 25, endRange: 50 },
]

test.each([
  // value, sensor card, soil moisture, dial, older gauge
  [-1, undefined, undefined, undefined, undefined],
  [9.99, 'dry', 'dry', 'dry', 'dry'],
  [10, 'good', 'dry', 'good', 'good'],
  [27, 'good', 'good', 'wet', 'wet'],
  [30, 'wet', 'good', 'wet', 'wet'],
  [50, 'wet', 'wet', 'wet', 'wet'],
  [60, 'wet', 'wet', 'wet', undefined],
  [NaN, undefined, undefined, undefined, undefined],
])('%s', (value, card, soil, dial, gauge) => {
  expect([
    readingBand(bands, value)?.status,
    soilMoistureBand(bands, value)?.status,
    dialBand(bands, value)?.status,
    gaugeBand(bands, value)?.status,
  ]).toEqual([card, soil, dial, gauge])
})
