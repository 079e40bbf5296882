import type { Reading } from '@/backend'
import { today } from '@/format'
import { addDays, endOfDay, sameDay, startOfDay, type DateRange } from '@/ui/dates'

export interface Series {
  /** In the unit in which they are shown; one that can't be read is not a number. */
  points: readonly Reading[]
  /** Hours of chilling that the crop needs. */
  required?: number
}

/** One without a time has no place among the others. */
export const inOrder = (points: readonly Reading[]) =>
  points
    .filter(({ datetime }) => Number(datetime) > 0)
    .sort((one, other) => Number(one.datetime) - Number(other.datetime))

/**
 * Rain by day, dated like the day's last reading. Today is not over, and left out; so is a day of which the period holds a
 * part, unless there is no other.
 */
export function rainByDay(points: readonly Reading[], { startDate, endDate }: DateRange): Reading[] {
  const days = new Map<number, Reading>()
  for (const { value, datetime } of inOrder(points)) {
    if (!Number.isFinite(value)) continue
    const day = Number(startOfDay(datetime))
    days.set(day, { value: (days.get(day)?.value ?? 0) + value, datetime })
  }
  const past = [...days.values()].filter(({ datetime }) => !sameDay(datetime, today.value))
  const whole = past.filter(({ datetime }) => startOfDay(datetime) >= startDate && endOfDay(datetime) <= endDate)
  return whole.length ? whole : past
}

const DAY = 86_400_000

type Place = readonly [at: Date, value: number | null]

const placeOf = ({ value, datetime }: Reading): Place => [
  datetime,
  Number.isFinite(value) ? Number(value.toFixed(3)) : null,
]

/**
 * Of readings in their order: a silence of the device, as long as several of its usual pauses, parts the line or leaves
 * an end of it empty.
 */
export function withGaps(points: readonly Reading[], { startDate, endDate }: DateRange): Place[] {
  const pauses = points.slice(1).map(({ datetime }, index) => Number(datetime) - Number(points[index]!.datetime))
  const usual = [...pauses].sort((a, b) => a - b)[Math.floor(pauses.length / 2)] ?? 0
  const isSilence = (pause: number) => pause > 3.5 * usual
  const [first, last] = [points[0], points.at(-1)].map((point) => Number(point?.datetime))
  const inside = points.flatMap((point, index): Place[] =>
    index && isSilence(pauses[index - 1]!)
      ? [[new Date(Number(point.datetime) - 1), null], placeOf(point)]
      : [placeOf(point)],
  )
  return [
    ...(isSilence(first! - Number(startDate)) ? [[startDate, null] as const] : []),
    ...inside,
    ...(isSilence(Number(endDate) - last!) ? [[endDate, null] as const] : []),
  ]
}

/** One place for each day, empty where the day is missing. */
export const dayByDay = (points: readonly Reading[]) =>
  points.flatMap((point, index): Place[] => {
    const before = points[index - 1]
    const missing = before
      ? Math.round((Number(startOfDay(point.datetime)) - Number(startOfDay(before.datetime))) / DAY) - 1
      : 0
    return [
      ...Array.from({ length: Math.max(0, missing) }, (_, day): Place => [addDays(before!.datetime, day + 1), null]),
      placeOf(point),
    ]
  })
