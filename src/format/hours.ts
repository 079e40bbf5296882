import { formatAs, parseDate, type DateLike } from './dates'
import { minute } from './now'

/** An hour as it was measured, or as it is forecast. */
interface Hour {
  /** "YYYY-MM-DD HH:mm" on the farm's clock. */
  time?: string
  /** When it was measured. */
  createdOn?: Date
}
type Forecast = Hour & { time: string }

const clockHour = (time?: Date) => formatAs('YYYY-MM-DD HH', time)

/**
 * What holds now: what was measured since the clock last struck, or else what is forecast for this hour. Nothing older
 * says anything about now.
 */
export function presentSlot<Measured extends Hour, Later extends Forecast>(
  { actual, forecast = [] }: { actual?: Measured; forecast?: readonly Later[] },
  now: Date,
): Measured | Later | undefined {
  const hour = clockHour(now)
  const measuredIn = actual && clockHour(actual.createdOn ?? parseDate(actual.time ?? '', 'YYYY-MM-DD HH:mm'))
  return measuredIn === hour ? actual : forecast.find(({ time }) => time.slice(0, 13) === hour)
}

/** Five hours to plan with, `ahead` hours after the next one. */
export function nextSlots<Later extends Forecast>(forecast: readonly Later[] = [], now: Date, ahead = 0): Later[] {
  const present = formatAs('YYYY-MM-DD HH:mm', now)!
  return forecast.filter(({ time }) => time > present).slice(ahead, ahead + 5)
}

/** A forecast that was made days ago begins with days that are over. */
export function daysAhead<Day extends { date: DateLike }>(days: readonly Day[] = [], now = minute.value): Day[] {
  const today = formatAs('YYYY-MM-DD', now)!
  return days.filter(({ date }) => (formatAs('YYYY-MM-DD', date) ?? '') >= today)
}
