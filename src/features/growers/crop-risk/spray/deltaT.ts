import type { DeltaTReport, DeltaTSlot } from '@/features/growers/plot-visit'
import { firstLater, minute, parseDate } from '@/format'

export type Verdict = 'YES' | 'MAYBE' | 'NO'

/** Whether a slot suits spraying. What is missing speaks against it. */
export const sprayVerdict = ({ sprayStatus, isSprayable }: Partial<DeltaTSlot>): Verdict =>
  asVerdict(sprayStatus ?? (isSprayable ? 'YES' : 'NO'))

export const asVerdict = (status?: string): Verdict => (status === 'YES' || status === 'MAYBE' ? status : 'NO')

const HOUR = 3_600_000

/** When an hour begins; the measured one when it was measured. */
export function slotStart({ isActual, createdOn, time }: DeltaTSlot): Date | undefined {
  const forecast = time ? parseDate(time, 'YYYY-MM-DD HH:mm') : undefined
  return isActual ? (createdOn ?? forecast) : (forecast ?? createdOn)
}

const holds = (slot: DeltaTSlot, now: Date) => {
  const passed = +now - +(slotStart(slot) ?? NaN)
  // What has just been measured lies a moment ahead of a clock that counts minutes.
  return passed < HOUR && passed >= (slot.isActual ? -HOUR : 0)
}

/** The hour that has begun and is not over, measured or else forecast; nothing where now is not known. */
export const presentSlot = ({ actualDeltaT, forecastedDeltaT }: DeltaTReport, now: Date): DeltaTSlot | undefined =>
  [...(actualDeltaT ? [actualDeltaT] : []), ...(forecastedDeltaT?.deltaT ?? [])].find((slot) => holds(slot, now))

/** The slot that holds now, and those of the hours to come that are worth planning with. */
export function spraySlots(report: DeltaTReport, now = minute.value) {
  const slots = report.forecastedDeltaT?.deltaT ?? []
  const later = firstLater(slots, now)
  return {
    present: presentSlot(report, now),
    next: slots.slice(later + 2, later + 7),
  }
}
