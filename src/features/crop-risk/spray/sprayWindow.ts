import { formatAs, parseDate } from '@/format'
import type { DeltaTReport, DeltaTSlot } from '@/features/plot-dashboard'

export type SprayStatus = 'YES' | 'MAYBE' | 'NO'

const HOUR = 3_600_000
const SHOWN_HOURS = 12

/** What is neither yes nor no asks for care. */
export const asStatus = (status: unknown): SprayStatus => (status === 'YES' || status === 'NO' ? status : 'MAYBE')

export function startOf({ isActual, createdOn, time }: DeltaTSlot): Date | undefined {
  const forecast = time ? parseDate(time, 'YYYY-MM-DD HH:mm') : undefined
  return isActual ? (createdOn ?? forecast) : (forecast ?? createdOn)
}

const isOver = (slot: DeltaTSlot, now: Date) => {
  const start = startOf(slot)
  return !!start && +start + HOUR <= +now
}

/** The present hour and the twelve after it, as far as they are known. */
export function sprayHours({ actualDeltaT, forecastedDeltaT }: DeltaTReport, now: Date): DeltaTSlot[] {
  const slots = forecastedDeltaT?.deltaT ?? []
  const time = formatAs('YYYY-MM-DD HH:mm', now)!
  const found = slots.findIndex((slot) => slot.time > time)
  const later = found < 0 ? slots.length : found
  const forecast = slots[Math.max(later - 1, 0)]
  const known = forecast && !isOver(forecast, now) ? forecast : undefined
  // On a page that was left open, the measured hour passes and a forecast one takes its place.
  const present = actualDeltaT && !(known && isOver(actualDeltaT, now)) ? actualDeltaT : known
  return [...(present ? [present] : []), ...slots.slice(later, later + SHOWN_HOURS)]
}

export const hourText = (date?: Date, hoursLater = 0) => date && formatAs('h A', +date + hoursLater * HOUR)

export interface SprayAnswer {
  status: SprayStatus
  /** Text key of when that changes. */
  next?: 'spray_good_until' | 'spray_good_from' | 'spray_fair_from' | 'spray_none_until'
  time?: string
}

/** Whether to spray now, and if not, when. */
export function sprayAnswer(hours: DeltaTSlot[]): SprayAnswer | undefined {
  const [present, ...later] = hours
  if (!present) return undefined
  const status = asStatus(present.sprayStatus)
  const first = (wanted: (status: SprayStatus) => boolean) => later.find((slot) => wanted(asStatus(slot.sprayStatus)))
  const end = hourText(startOf(hours.at(-1)!), 1)

  if (status === 'YES') {
    const change = first((other) => other !== 'YES')
    return { status, next: 'spray_good_until', time: change ? hourText(startOf(change)) : end }
  }
  const good = first((other) => other === 'YES')
  if (good) return { status, next: 'spray_good_from', time: hourText(startOf(good)) }
  const fair = status === 'NO' ? first((other) => other === 'MAYBE') : undefined
  if (fair) return { status, next: 'spray_fair_from', time: hourText(startOf(fair)) }
  return later.length ? { status, next: 'spray_none_until', time: end } : { status }
}
