/*
 * Checks how irrigation sessions become stacked bars with a bubble text, and how durations are put
 * into words.
 */
import { expect, test } from 'vitest'
import type { IrrigationSession } from '../backend'
import { durationText } from '../words'
import { sessionBars } from './sessions'

const MINUTE = 60_000
const session = (day: number, minutes: number, volume?: number): IrrigationSession => ({
  date: `2024-03-0${day}`,
  datetime: new Date(2024, 2, day, 6),
  value: minutes * MINUTE,
  volume,
})
/**
 * Day 5 has three sessions and day 7 one, so three lines come out, with gaps for day 7 in the last
 * two.
 */
const sessions = [session(5, 30), session(7, 90, 250), session(5, 45), session(5, 90)]

test('days are bars of their sessions, with gaps where a day had fewer', () => {
  const { lines, hitText } = sessionBars(sessions)
  expect(lines.map(({ points }) => points)).toEqual([
    [
      ['2024-03-05', 30],
      ['2024-03-07', 90],
    ],
    [
      ['2024-03-05', 45],
      ['2024-03-07', null],
    ],
    [
      ['2024-03-05', 90],
      ['2024-03-07', null],
    ],
  ])
  expect(hitText([{ at: '', value: 90, line: 0, index: 1 }])).toEqual([
    'Mar 7, 2024 6:00 AM',
    'Time : 1 hour 30 minutes',
    'volume : 250 litres',
  ])
})

// 59 minutes 50 seconds round to 60 minutes, which must carry over into a full hour.
test.each([
  [59 * MINUTE + 50_000, '1 hour 0 minutes'],
  [100 * MINUTE, '1 hour 40 minutes'],
  [45_000, '1 minute'],
  [0, '0 minutes'],
])('%i ms read %s', (duration, text) => expect(durationText(duration)).toBe(text))
