/*
 * Checks which hours are shown around a fixed clock, what answer they lead to, and which slots are
 * offered for planning. Small helpers build slots from an hour number, and the results are
 * squeezed into short strings that the cases compare. The clock is passed in, so the outcome does
 * not depend on when the tests run.
 */
import { expect, it } from 'vitest'
import type { DeltaTSlot } from '@/features/growers/plot-visit'
import { spraySlots, sprayVerdict } from './deltaT'
import { sprayAnswer, sprayHours, type SprayStatus } from './sprayWindow'

/**
 * Months count from 0, so this is 23 December, 15:20: the slot of 15:00 holds, and 16:00 is the
 * next.
 */
const now = new Date(2026, 11, 23, 15, 20)
/**
 * Hours may run past midnight: 27 gives 2026-12-24 03:00.
 */
const slot = (hour: number, sprayStatus: SprayStatus = 'YES'): DeltaTSlot => ({
  time: `2026-12-${23 + Math.floor(hour / 24)} ${String(hour % 24).padStart(2, '0')}:00`,
  deltaT: 5,
  sprayStatus,
})
const slots = (first: number, count: number) => Array.from({ length: count }, (_, index) => slot(first + index))
const measured = (hour: number, minute = 5): DeltaTSlot => ({
  ...slot(hour),
  isActual: true,
  createdOn: new Date(2026, 11, 23, hour, minute),
})

// In the first case the forecast covers hours 14 to 33. The measured hour 15 and the twelve from
// 16 to 27 make 13 in all.
it.each<[string, DeltaTSlot | undefined, DeltaTSlot[] | undefined, string[]]>([
  ['the measured hour before the forecast', measured(15), slots(14, 20), ['15*', '16', '27 in all 13']],
  ['the forecast hour that holds now', undefined, slots(14, 20), ['15', '16', '27 in all 13']],
  ['an hour measured just before the clock struck', measured(14, 59), slots(12, 5), ['15', '16', '16 in all 2']],
  ['no later hour', measured(15), slots(10, 5), ['15*', '-', '15 in all 1']],
  ['no forecast', measured(15), undefined, ['15*', '-', '15 in all 1']],
  ['only hours that have passed', undefined, slots(8, 4), ['-', '-', '- in all 0']],
  ['only hours that lie ahead', undefined, slots(17, 3), ['17?', '18', '19 in all 3']],
  ['an hour measured the day before yesterday', measured(15 - 48), undefined, ['-', '-', '- in all 0']],
])('shows the present hour and the next twelve: %s', (_, actualDeltaT, deltaT, expected) => {
  const { hours, knowsNow } = sprayHours({ actualDeltaT, forecastedDeltaT: deltaT && { deltaT } }, now)
  // Undoes what slot did: 03:00 on the 24th reads as 3 + 24 = 27.
  const name = (hour?: DeltaTSlot) =>
    hour ? Number(hour.time.slice(11, 13)) + 24 * (Number(hour.time.slice(8, 10)) - 23) : '-'
  // A star marks a measured hour, and a question mark a list whose first slot is not the present
  // one.
  expect([
    `${name(hours[0])}${hours[0]?.isActual ? '*' : hours.length && !knowsNow ? '?' : ''}`,
    `${name(hours[1])}`,
    `${name(hours.at(-1))} in all ${hours.length}`,
  ]).toEqual(expected)
})

it.each<[SprayStatus[], string]>([
  [['YES', 'YES', 'MAYBE', 'YES'], 'YES spray_good_until 5 PM'],
  [['YES', 'YES'], 'YES spray_good_until 5 PM'],
  [['NO', 'MAYBE', 'YES'], 'NO spray_good_from 5 PM'],
  [['NO', 'NO', 'MAYBE'], 'NO spray_fair_from 5 PM'],
  [['MAYBE', 'NO'], 'MAYBE spray_none_until 5 PM'],
  [['NO'], 'NO'],
])('says whether to spray, and when: %s', (statuses, expected) => {
  // The first status belongs to 15:00, so the third stands for 5 PM. Two statuses also end at 5
  // PM, because the last slot begins at 16:00 and lasts an hour.
  const hours = statuses.map((status, index) => slot(15 + index, status))
  const say = (knowsNow: boolean) => {
    const answer = sprayAnswer({ knowsNow, hours })!
    return [answer.status, answer.next, answer.time].filter(Boolean).join(' ')
  }
  // When the present hour is unknown, the verdicts do not matter: the answer only names the first
  // slot, at 3 PM.
  expect([say(true), say(false)]).toEqual([expected, 'spray_known_from 3 PM'])
})

it('judges by the present hour, and plans from the third one on', () => {
  const report = { forecastedDeltaT: { deltaT: slots(0, 24) } }
  // At 10:30 the slot of 10:00 holds, and 11:00 and 12:00 are skipped as too near.
  const { present, next } = spraySlots(report, new Date(2026, 11, 23, 10, 30))
  expect([present, ...next].map((hour) => hour?.time.slice(11))).toEqual(
    [10, 13, 14, 15, 16, 17].map((hour) => `${hour}:00`),
  )
  expect(spraySlots({}, now)).toEqual({ present: undefined, next: [] })
  expect([{ isSprayable: true }, { sprayStatus: 'MAYBE' as const }, {}].map(sprayVerdict)).toEqual([
    'YES',
    'MAYBE',
    'NO',
  ])
})
