import type { Reading } from '@/features/plot-dashboard'
import { sameDay, startOfDay, type DateRange } from '@/ui/dates'

export interface Series {
  /** In the unit in which they are shown; one that can't be read is not a number. */
  points: readonly Reading[]
  /** Hours of chilling that the crop needs. */
  required?: number
}

/** Rain by day, dated like the day's last reading. Today is not over, and left out. */
export function rainByDay(points: readonly Reading[], now = new Date()): Reading[] {
  const days = new Map<number, Reading>()
  for (const { value, datetime } of points) {
    const day = Number(startOfDay(datetime))
    days.set(day, { value: (days.get(day)?.value ?? 0) + value, datetime })
  }
  return [...days.values()].filter(({ datetime }) => !sameDay(datetime, now))
}

type Place = readonly [at: Date, value: number | null]

/** A silence of the device, as long as several of its usual pauses, parts the line or leaves an end of it empty. */
export function withGaps(points: readonly Reading[], { startDate, endDate }: DateRange): Place[] {
  const pauses = points.slice(1).map(({ datetime }, index) => Number(datetime) - Number(points[index]!.datetime))
  const usual = [...pauses].sort((a, b) => a - b)[Math.floor(pauses.length / 2)] ?? 0
  const isSilence = (pause: number) => pause > 3.5 * usual
  const [first, last] = [points[0], points.at(-1)].map((point) => Number(point?.datetime))
  const inside = points.flatMap(({ value, datetime }, index): Place[] => {
    const place: Place = [datetime, Number.isFinite(value) ? Number(value.toFixed(2)) : null]
    return index && isSilence(pauses[index - 1]!) ? [[new Date(Number(datetime) - 1), null], place] : [place]
  })
  return [
    ...(isSilence(first! - Number(startDate)) ? [[startDate, null] as const] : []),
    ...inside,
    ...(isSilence(Number(endDate) - last!) ? [[endDate, null] as const] : []),
  ]
}
