/*
 * Tests that `faultOf` accepts only ranges that cover 0 to 100 in steps of a tenth, and that
 * `roundedRange` turns typed text into rounded numbers.
 */
import { expect, test } from 'vitest'
import { faultOf, roundedRange } from './ranges'

/**
 * Takes minimum and maximum pairs, the highest range first, as `faultOf` expects.
 */
const rows = (...ranges: [string | number, string | number][]) =>
  ranges.map(([thresholdMin, thresholdMax]) => ({ thresholdMin, thresholdMax }))

// Rounding comes before comparing: 33.36 counts as 33.4 and so follows 33.3, and 100.04 counts as
// 100. A gap of two tenths and a shared value give the same fault.
test.each([
  [undefined, 'one category', rows([0, 100])],
  ['range', 'one that starts later', rows([0.1, 100])],
  ['range', 'none', []],
  [undefined, 'three in a row', rows([66.7, 100], [33.4, 66.6], [0, 33.3])],
  [undefined, 'as typed, rounded to tenths', rows(['66.7', '100.04'], ['33.36', '66.6'], ['0', '33.3'])],
  ['gap', 'a gap of two tenths', rows([66.7, 100], [33.5, 66.6], [0, 33.3])],
  ['gap', 'two that share a value', rows([66.7, 100], [33.3, 66.6], [0, 33.3])],
  ['range', 'an empty maximum', rows([66.7, 100], [33.4, ''], [0, 33.3])],
  ['range', 'a range that ends before it starts', rows([66.7, 100], [33.4, 33.3], [0, 33.3])],
  ['range', 'a top that starts above 100', rows([100.1, 100], [0, 100])],
  ['range', 'words', rows([50.1, 100], [0, 'fifty'])],
])('%s for %s', (fault, _, ranges) => expect(faultOf(ranges)).toBe(fault))

test('what is sent has one decimal', () => {
  expect(roundedRange({ riskLevel: 'LOW', thresholdMin: '0', thresholdMax: '33.36' })).toEqual({
    riskLevel: 'LOW',
    thresholdMin: 0,
    thresholdMax: 33.4,
  })
})
