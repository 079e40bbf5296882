import { today } from '@/format'
import { addDays } from '@/ui/dates/days'
import type { RiskHistoryPoint, RiskLevel } from '../backend'
import { LEVELS } from '../riskModels'

export const levelLabel = (level: RiskLevel) =>
  `risk_dial_${level === 'NO_RISK' ? 'no_risk' : `${level.toLowerCase()}_risk`}_label`

/** The place of a level is its number on the chart. */
export const chartPoints = (history: readonly RiskHistoryPoint[]) =>
  history.flatMap(({ createdOn, risk }) => {
    const level = risk ? LEVELS.indexOf(risk) : -1
    return level < 0 ? [] : [[createdOn, level] as const]
  })

/**
 * Since when the present level has held; `isOlder` when it did so before the first day known. A history that ended
 * before yesterday, or at another level, doesn't tell.
 */
export function lastChange(points: ReturnType<typeof chartPoints>, present: RiskLevel | undefined, now = today.value) {
  const [assessedOn, level] = points.at(-1) ?? []
  if (!assessedOn || assessedOn < addDays(now, -1) || !present || level !== LEVELS.indexOf(present)) return undefined
  const before = points.findLastIndex(([, other]) => other !== level)
  return { level: present, since: points[before + 1]![0], isOlder: before < 0 }
}
