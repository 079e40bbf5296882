import type { RiskHistoryPoint, RiskLevel } from '../backend'

/** From calm to threatening; the place is the number on the chart. */
export const LEVELS: readonly RiskLevel[] = ['NO_RISK', 'LOW', 'MEDIUM', 'HIGH']

export const levelLabel = (level: RiskLevel) =>
  `risk_dial_${level === 'NO_RISK' ? 'no_risk' : `${level.toLowerCase()}_risk`}_label`

export const chartPoints = (history: readonly RiskHistoryPoint[]) =>
  history.flatMap(({ createdOn, risk }) => {
    const level = risk ? LEVELS.indexOf(risk) : -1
    return level < 0 ? [] : [[createdOn, level] as const]
  })

/** Since when the latest level has held; `isOlder` when it did so before the first day known. */
export function lastChange(points: ReturnType<typeof chartPoints>) {
  const level = points.at(-1)?.[1]
  if (level === undefined) return undefined
  const before = points.findLastIndex(([, other]) => other !== level)
  return { level: LEVELS[level]!, since: points[before + 1]![0], isOlder: before < 0 }
}
