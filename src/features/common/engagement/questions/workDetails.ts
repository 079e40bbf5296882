/*
 * Turns typed entries into work details; a spray carries neither an end nor a water amount.
 */
import { parseDate } from '@/format'
import type { WorkDetails } from '../backend'

export interface WorkEntries {
  waterAmount: string
  /** As the picker writes it: 18/06/2024, two blanks, 06:30 AM. */
  startTime: string | null
  hours: string
}

const HOUR = 3_600_000

/**
 * Without a start there is no end either; hours of "2" put the end 7,200,000 ms later.
 */
export function detailsOf({ waterAmount, startTime, hours }: WorkEntries, isSpray: boolean): WorkDetails {
  const start = startTime ? parseDate(startTime, 'DD/MM/YYYY  hh:mm A') : undefined
  return {
    showDetails: true,
    ...(start && { startTime: start }),
    ...(!isSpray && start && { endTime: new Date(+start + Number(hours) * HOUR) }),
    ...(!isSpray && { waterAmount }),
  }
}
