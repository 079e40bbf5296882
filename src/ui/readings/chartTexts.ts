import dayjs from 'dayjs'
import { formatAs, minute, type DateLike, type OptimumRangeBand } from '@/format'
import { t } from '@/texts'

const daysAgo = (at: DateLike, now: DateLike) => dayjs(now).startOf('day').diff(dayjs(at).startOf('day'), 'day')

/** "Today at" or "Yesterday at" with what follows. */
function nearDay(at: DateLike, now: DateLike): string | undefined {
  const day = { 0: 'today', 1: 'page_dashboard_v3_yesterday_label' }[daysAgo(at, now)]
  return day && t('trend_day_at', { day: t(day) })
}

/** Over the pointed place: "Yesterday at 3:05 PM", "Last Monday at 3:05 PM", "5 Mar 2026, 3:05 PM". */
export function pointTime(at: DateLike, now: DateLike = minute.value): string {
  const time = formatAs('h:mm A', at)!
  const near = nearDay(at, now)
  if (near) return `${near} ${time}`
  const days = daysAgo(at, now)
  return days > 1 && days < 7
    ? `${t('trend_last_weekday', { weekday: formatAs('dddd', at) })} ${time}`
    : `${formatAs('D MMM YYYY', at) ?? ''}, ${time}`
}

/** At an end of the zoom slider, in two lines; nothing while there is no line. */
export function sliderTime(at: DateLike, now: DateLike = minute.value): string {
  const time = formatAs('hh:mm A', at)
  return time ? `${nearDay(at, now) ?? formatAs('DD-MM-YY', at) ?? ''}\n${time}` : ''
}

const IDEAL = ['OPTIMUM', 'MOIST']

/** What the crop likes, to lie behind the line. */
export function idealBand(ranges: readonly OptimumRangeBand[] | null | undefined, unit: string) {
  const band = ranges?.find(({ status }) => IDEAL.includes(status))
  if (!band) return []
  const { startRange: from, endRange: to } = band
  return [{ from, to, label: t('trend_ideal', { from, to: to + unit }) }]
}
