import { formatAs, type DateLike } from '@/format'
import type { ChartHit, ChartLine } from '@/ui/charts'
import type { IrrigationSession } from '../backend'
import { hoursAndMinutes } from '../words'

/** "Mar 5, 2024 6:00 AM" */
export const momentText = (at: DateLike) => formatAs('MMM D, YYYY h:mm A', at) ?? '—'

/** Sessions by day, in the order in which the days come up. */
const daysOf = (sessions: readonly IrrigationSession[]) => {
  const days = new Map<string, IrrigationSession[]>()
  for (const session of sessions) days.set(session.date, [...(days.get(session.date) ?? []), session])
  return [...days]
}

const english = (count: number, unit: string) => (count ? [`${count} ${unit}${count === 1 ? '' : 's'}`] : [])

/** The chart's bubble speaks English in every language. */
function bubbleText({ datetime, value, volume }: IrrigationSession) {
  const { hours, minutes } = hoursAndMinutes(value)
  const time = [...english(hours, 'hour'), ...english(minutes, 'minute')].join(' ') || '0 hours'
  return [
    momentText(datetime),
    `Time : ${time}`,
    ...(volume ? [`volume : ${volume} ${volume === 1 ? 'litre' : 'litres'}`] : []),
  ]
}

/** A bar for each day, one piece for each of its sessions in minutes. A day that had fewer has a gap, not a zero. */
export function sessionBars(sessions: readonly IrrigationSession[]) {
  const days = daysOf(sessions)
  const most = Math.max(1, ...days.map(([, ofDay]) => ofDay.length))
  const lines = Array.from({ length: most }, (_, index): ChartLine => ({
    kind: 'bar',
    stack: 'total',
    series: index,
    points: days.map(([date, ofDay]) => [date, ofDay[index] ? Math.round(ofDay[index].value / 60_000) : null]),
  }))
  return { lines, hitText: ([hit]: ChartHit[]) => bubbleText(days[hit!.index]![1][hit!.line]!) }
}
