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
  const today = startOfDay(new Date())
  return { frame, start: today, end: today, asked: { timeFrame: frame } }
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
