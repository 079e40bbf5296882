import { firstLater, formatAs, parseDate } from '@/format'

interface Slot {
  time: string
  showTime?: string
}

/** What holds now, and five hours to plan with, `ahead` hours after the next one. */
export function presentAndNext<Later extends Slot, Actual = never>(
  { actual, forecast = [] }: { actual?: Actual; forecast?: readonly Later[] },
  now: Date,
  ahead = 0,
): { present?: Actual | Later; next: readonly Later[] } {
  const later = firstLater(forecast, now)
  const isOver = later === forecast.length
  return {
    present: actual ?? (isOver ? undefined : forecast[Math.max(later - 1, 0)]),
    next: forecast.slice(later + ahead, later + ahead + 5),
  }
}

/** "3 PM" */
export const hourLabel = ({ time, showTime = time.slice(11) }: Slot) => formatAs('h A', parseDate(showTime, 'HH:mm'))
