import dayjs from 'dayjs'
import type { DateRange } from '../dates'

export interface Timeframe {
  /** The last part of the page's address. */
  param: string
  name: string
  /** Calendar days back from the visit's "now"; none where the user picks them. */
  days?: number
}

const TIMEFRAMES: readonly Timeframe[] = [
  { param: 'daily', name: 'DAILY', days: 1 },
  { param: 'weekly', name: 'WEEKLY', days: 7 },
  { param: 'monthly', name: 'MONTHLY', days: 30 },
  { param: 'custom', name: 'CUSTOM' },
]

/** Evapotranspiration is known once a day: a single one makes no trend. */
export const timeframesOf = (sensor: string) => TIMEFRAMES.filter(({ param }) => sensor !== 'ETO' || param !== 'daily')

/** What a trend covers; the last day until the user has picked a range. */
export const rangeOf = ({ days = 1 }: Timeframe, now: Date, picked?: DateRange): DateRange =>
  picked ?? { startDate: dayjs(now).subtract(days, 'day').toDate(), endDate: now }
