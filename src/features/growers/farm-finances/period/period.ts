import { today } from '@/format'
import { startOfDay } from '@/ui/dates/days'
import type { AskedPeriod, Frame } from '../backend'

export const frames: { value: Frame; label: string }[] = [
  { value: 'all', label: 'kirvo_farms_day_filter_all_label' },
  { value: '1', label: 'kirvo_farms_day_filter_today_label' },
  { value: '7', label: 'kirvo_farms_day_filter_7_days_label' },
  { value: '30', label: 'kirvo_farms_day_filter_30_days_label' },
  { value: 'custom', label: 'kirvo_farms_day_filter_custom_label' },
]

/** The time one looks at, with what its two date fields show and how the backend is asked for it. */
export interface Period {
  frame: Frame
  start: Date
  end: Date
  asked: AskedPeriod
}

export function periodOf(frame: Frame): Period {
  return { frame, start: today.value, end: today.value, asked: { timeFrame: frame } }
}

export const readFrame = (name?: string): Frame => frames.find(({ value }) => value === name)?.value ?? 'all'

/** The two days of a link, as digits; the backend gets them as they came. */
export function linkedPeriod(startDate?: string, endDate?: string): Period | undefined {
  const [start, end] = [startDate, endDate].map((digits) => new Date(Number(digits || NaN)))
  if (!start?.getTime() || !end?.getTime()) return undefined
  return { frame: 'custom', start, end, asked: { timeFrame: 'custom', startDate, endDate } }
}

/** A first day after the last one takes the last one along. */
export function fromDay({ end }: Period, day: Date): Period {
  return between(day, end < day ? day : end)
}

export const untilDay = ({ start }: Period, day: Date): Period => between(start, day)

function between(first: Date, last: Date): Period {
  const start = startOfDay(first)
  const end = startOfDay(last)
  return { frame: 'custom', start, end, asked: { timeFrame: 0, startDate: start, endDate: end } }
}
