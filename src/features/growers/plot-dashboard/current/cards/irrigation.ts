/*
 * Words a drip run time in hours and minutes, leaving out whichever part is zero.
 */
import { t } from '@/texts'

/** 90 minutes are "1 Hr 30 Min". */
export function dripRunTime(minutes = 0): string {
  const [hours, rest] = [Math.trunc(minutes / 60), Math.round(minutes % 60)]
  return (
    (hours > 0 ? `${t('drip_time_hours', { hours })} ` : '') +
    (rest > 0 ? t('drip_time_minutes', { minutes: rest }) : '')
  )
}
