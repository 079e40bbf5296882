import type { AnalyticsDays } from '../../../src/backend/records'
import { ago, DAY, dayNumber } from '../../world'

/** As far back as the demo's devices have reported. */
export const HISTORY = 60 * DAY
/** As far back as one can look: weather is known of any day. */
const REACH = 800 * DAY

export function within(from: Date, to: Date, reach = REACH) {
  const start = Math.max(Number(from), ago(reach).getTime())
  const end = Math.min(Number(to), Date.now())
  const holds = (time: Date) => start <= time.getTime() && time.getTime() <= end
  /** Numbers of the days that the range touches. */
  const days =
    start <= end
      ? Array.from({ length: dayNumber(end) - dayNumber(start) + 1 }, (_, index) => dayNumber(start) + index)
      : []
  return { start, end, holds, days }
}

/** The last so many days, or the days between two dates where they are given. */
export const periodOf = (days: AnalyticsDays, range?: { startDate: Date; endDate: Date } | null, reach?: number) =>
  within(range?.startDate ?? ago((Number(days) || 1) * DAY), range?.endDate ?? new Date(), reach)
