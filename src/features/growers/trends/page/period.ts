import dayjs from 'dayjs'
import type { AnalyticsDays } from '@/backend'
import { minute, today } from '@/format'
import { sameDay, type DateRange } from '@/ui/dates'

export const VIEWS = ['day', 'week', 'month', 'custom'] as const
export type View = (typeof VIEWS)[number]

export const DAYS: Partial<Record<string, number>> = { day: 1, week: 7, month: 30 }

export interface Period {
  days: AnalyticsDays
  /** Of days that were picked. */
  range?: DateRange
}

/** What comes once a day says nothing of a day that is not over. */
export const isLong = ({ days, range }: Period) => (range ? !sameDay(range.startDate, today.value) : Number(days) > 1)

/** What a period covers by now. */
export function spanOf({ days, range }: Period, now = minute.value): DateRange {
  if (range) return { startDate: range.startDate, endDate: range.endDate < now ? range.endDate : now }
  return { startDate: dayjs(now).subtract(Number(days), 'day').toDate(), endDate: now }
}

/** As the backend takes it: the range only where there is one. */
export const periodArguments = ({ days, range }: Period): [AnalyticsDays, DateRange?] =>
  range ? [days, range] : [days]
