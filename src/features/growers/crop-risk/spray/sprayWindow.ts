/*
 * Builds the row of hours to show from a spray report and draws a short answer from it. The result
 * of sprayHours goes into sprayAnswer, which takes the first slot as the present one only when
 * knowsNow is set and searches the slots after it for a change.
 */
import type { DeltaTReport } from '@/features/growers/plot-visit'
import { formatAs, presentSlot } from '@/format'
import { slotStart } from './deltaT'

export type SprayStatus = 'YES' | 'MAYBE' | 'NO'

const HOUR = 3_600_000
const SHOWN_HOURS = 12

/** What is neither yes nor no asks for care. */
export const asStatus = (status: unknown): SprayStatus => (status === 'YES' || status === 'NO' ? status : 'MAYBE')

/** The present hour, if it is known, and the twelve after it. */
export function sprayHours(report: DeltaTReport, now: Date) {
  // The format has fixed widths from year down to minute, so comparing strings compares times. At
  // 15:20 the slot of 15:00 drops out below and 16:00 stays.
  const time = formatAs('YYYY-MM-DD HH:mm', now)!
  const forecast = report.forecastedDeltaT?.deltaT ?? []
  const later = forecast.filter((slot) => slot.time > time)
  const present = presentSlot({ actual: report.actualDeltaT, forecast }, now)
  return { knowsNow: !!present, hours: [...(present ? [present] : []), ...later.slice(0, SHOWN_HOURS)] }
}

export const hourText = (date?: Date, hoursLater = 0) => (date && formatAs('h A', +date + hoursLater * HOUR)) ?? '—'

export interface SprayAnswer {
  /** Nothing where the present hour is not known. */
  status?: SprayStatus
  /** Text key of when that changes. */
  next?: 'spray_good_until' | 'spray_good_from' | 'spray_fair_from' | 'spray_none_until' | 'spray_known_from'
  time?: string
}

/** Whether to spray now, and if not, when. */
export function sprayAnswer({ knowsNow, hours }: ReturnType<typeof sprayHours>): SprayAnswer | undefined {
  const [present, ...later] = hours
  if (!present) return undefined
  if (!knowsNow) return { next: 'spray_known_from', time: hourText(slotStart(present)) }
  const status = asStatus(present.sprayStatus)
  const first = (wanted: (status: SprayStatus) => boolean) => later.find((slot) => wanted(asStatus(slot.sprayStatus)))
  // The last slot is known to hold for its whole hour: one that begins at 16:00 gives 5 PM.
  const end = hourText(slotStart(hours.at(-1)!), 1)

  if (status === 'YES') {
    const change = first((other) => other !== 'YES')
    return { status, next: 'spray_good_until', time: change ? hourText(slotStart(change)) : end }
  }
  // A good hour wins over an earlier fair one: NO, MAYBE, YES from 3 PM on gives 5 PM, not 4 PM.
  const good = first((other) => other === 'YES')
  if (good) return { status, next: 'spray_good_from', time: hourText(slotStart(good)) }
  // Only a NO looks for a fair hour, since from MAYBE to MAYBE nothing changes.
  const fair = status === 'NO' ? first((other) => other === 'MAYBE') : undefined
  if (fair) return { status, next: 'spray_fair_from', time: hourText(slotStart(fair)) }
  // Without later hours there is no span to speak for, so the status stands alone.
  return later.length ? { status, next: 'spray_none_until', time: end } : { status }
}
