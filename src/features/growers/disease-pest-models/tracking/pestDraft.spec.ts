/*
 * Pins down how stage thresholds are compared, once for marking and once for saving, and what a
 * draft becomes when it is sent.
 */
import { expect, test } from 'vitest'
import { canBeSaved, emptyPest, isOutOfOrder, recordsOf } from './pestDraft'

// `marked` holds the indexes of stages out of order. An empty threshold parses to NaN, which
// compares as false, so it neither marks nor blocks.
test.each([
  { thresholds: ['100', '200', '300'], marked: [], saved: true },
  { thresholds: ['100', '300', '200'], marked: [2], saved: false },
  { thresholds: ['100', '100'], marked: [1], saved: true },
  { thresholds: ['-5', '2.5', ''], marked: [], saved: true },
  // Further down, but not right after the higher one.
  { thresholds: ['300', '100', '200'], marked: [1, 2], saved: false },
])('stages at $thresholds', ({ thresholds, marked, saved }) => {
  const stages = thresholds.map((threshold) => ({ name: 'Stage', threshold }))
  expect(stages.flatMap((_, at) => (isOutOfOrder(stages, at) ? [at] : []))).toEqual(marked)
  expect(canBeSaved({ ...emptyPest(), stages })).toBe(saved)
})

test('the base temperature travels as text, thresholds as numbers', () => {
  const stages = [{ name: 'Eggs', threshold: '120.5' }]
  const draft = { name: ' Borer ', description: 'Sawdust', baseTemperature: '10.5', stages }
  // The name keeps its spaces in both records, which share it.
  expect(recordsOf(draft, 'asha')).toEqual([
    { name: ' Borer ', desc: 'Sawdust', creator: 'asha', img: '/pdd-default-icon.png' },
    { name: ' Borer ', creator: 'asha', baseTemperature: '10.5', thresholds: [{ name: 'Eggs', value: 120.5 }] },
  ])
})
