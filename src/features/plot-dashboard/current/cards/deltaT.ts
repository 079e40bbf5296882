import { formatAs } from '@/format'
import type { DeltaTReport, DeltaTSlot } from '../../backend'

export type Verdict = 'YES' | 'MAYBE' | 'NO'

/** Whether a slot suits spraying. What is missing speaks against it. */
export const sprayVerdict = ({ sprayStatus, isSprayable }: Partial<DeltaTSlot>): Verdict =>
  asVerdict(sprayStatus ?? (isSprayable ? 'YES' : 'NO'))

export const asVerdict = (status?: string): Verdict => (status === 'YES' || status === 'MAYBE' ? status : 'NO')

/** The slot that holds now, and those of the hours to come that are worth planning with. */
export function spraySlots({ actualDeltaT, forecastedDeltaT }: DeltaTReport, now = new Date()) {
  const slots = forecastedDeltaT?.deltaT ?? []
  const found = slots.findIndex(({ time }) => time > formatAs('YYYY-MM-DD HH:mm', now)!)
  const later = found < 0 ? slots.length : found
  return {
    present: actualDeltaT ?? slots[Math.max(later - 1, 0)],
    next: slots.slice(later + 2, later + 7),
  }
}
