import dayjs from 'dayjs'
import { call } from '@/backend'
import { now } from '@/format'
import { useLoad } from '@/ui/useLoad'

export interface SessionPeriod {
  /** The last day, week or month; none for days that were picked. */
  days?: number
  startDate?: Date | null
  endDate?: Date | null
}

function rangeOf({ days, startDate, endDate }: SessionPeriod) {
  const present = now()
  if (days) return { startDate: dayjs(present).subtract(days, 'day').toDate(), endDate: present }
  return { ...(startDate && { startDate }), ...(endDate && { endDate }) }
}

/** When a plot was irrigated, as its controller tells it. */
export function useSessions(plotId: () => string, period: () => SessionPeriod) {
  const load = async () => {
    const asked = period()
    const answer = await call(
      'irrigationIntegration.getPlotIrrigationAnalyticsByTime',
      plotId(),
      asked.days ?? null,
      rangeOf(asked),
    )
    return answer ?? []
  }
  const dates = () => [period().startDate, period().endDate].map(Number).join()
  return useLoad(load, [plotId, () => period().days, dates], { quiet: true })
}
