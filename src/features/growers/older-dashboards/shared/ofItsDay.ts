import { today } from '@/format'
import { sameDay } from '@/ui/dates'
import { readingDate } from '@/ui/readings/sensors'

const NAMES = {
  min: { ofToday: 'page_dashboard_min_today', ofItsDay: 'page_dashboard_minimum' },
  max: { ofToday: 'page_dashboard_max_today', ofItsDay: 'page_dashboard_maximum' },
}

type Clock = (at?: Date) => string | undefined

/** The time alone is one of today. */
export const timeOrDate = (at: Date | undefined, clock: Clock) =>
  sameDay(at, today.value) ? clock(at) : readingDate(at)

/** The least or the most of the day on which the device spoke last: today's only until that day is over. */
export function extremeOf(which: keyof typeof NAMES, at: Date | undefined, lastSync: Date | undefined, clock: Clock) {
  const { ofToday, ofItsDay } = NAMES[which]
  return { name: sameDay(at ?? lastSync, today.value) ? ofToday : ofItsDay, date: timeOrDate(at, clock) }
}
