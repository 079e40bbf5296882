import dayjs from 'dayjs'
import { daysText, minute, type DateLike } from '@/format'
import { t } from '@/texts'

/** Age of an advice that is a day old or more. */
export function adviceAge(datetime?: DateLike, now: DateLike = minute.value): string | undefined {
  const days = datetime ? dayjs(now).diff(datetime, 'day') : 0
  return days < 1 ? undefined : daysText(days)
}

/** 90 minutes are "1 Hr 30 Min". */
export function dripRunTime(minutes = 0): string {
  const [hours, rest] = [Math.trunc(minutes / 60), Math.round(minutes % 60)]
  return (
    (hours > 0 ? `${t('drip_time_hours', { hours })} ` : '') +
    (rest > 0 ? t('drip_time_minutes', { minutes: rest }) : '')
  )
}
