import { today } from '@/format'
import { sameDay } from '@/ui/dates'
import { readingDate } from '@/ui/readings/sensors'

const NAMES = {
  min: { ofToday: 'page_dashboard_min_today', ofItsDay: 'page_dashboard_minimum' },
  max: { ofToday: 'page_dashboard_max_today', ofItsDay: 'page_dashboard_maximum' },
}

/**
 * Names the least or the most of the day on which the device spoke last. Once that day is over it isn't today's any more,
 * and stands with its date.
 */
export function extremeOf(
  which: keyof typeof NAMES,
  at: Date | undefined,
  lastSync: Date | undefined,
  clock: (at?: Date) => string | undefined,
) {
  const { ofToday, ofItsDay } = NAMES[which]
  return sameDay(at ?? lastSync, today.value)
    ? { name: ofToday, date: clock(at) }
    : { name: ofItsDay, date: readingDate(at) }
}
