import type { DeltaTReport, DeltaTSlot } from '@/features/growers/plot-visit'
import { minute, nextSlots, parseDate, presentSlot } from '@/format'

export type Verdict = 'YES' | 'MAYBE' | 'NO'

/** Whether a slot suits spraying. What is missing speaks against it. */
export const sprayVerdict = ({ sprayStatus, isSprayable }: Partial<DeltaTSlot>): Verdict =>
  asVerdict(sprayStatus ?? (isSprayable ? 'YES' : 'NO'))

export const asVerdict = (status?: string): Verdict => (status === 'YES' || status === 'MAYBE' ? status : 'NO')

/** When an hour begins; the measured one when it was measured. */
export function slotStart({ isActual, createdOn, time }: DeltaTSlot): Date | undefined {
  const forecast = time ? parseDate(time, 'YYYY-MM-DD HH:mm') : undefined
  return isActual ? (createdOn ?? forecast) : (forecast ?? createdOn)
}

/** Spraying takes planning: what comes within two hours is no use. */
const LEAD = 2

/** The slot that holds now, and those of the hours to come that are worth planning with. */
export function spraySlots({ actualDeltaT: actual, forecastedDeltaT }: DeltaTReport, now = minute.value) {
  const forecast = forecastedDeltaT?.deltaT
  return { present: presentSlot({ actual, forecast }, now), next: nextSlots(forecast, now, LEAD) }
}
