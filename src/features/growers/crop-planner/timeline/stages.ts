import { asNumber, formatAs } from '@/format'
import type { DatedStage, PlannerActivity, PlannerRecord } from '../backend'
import type { Rules } from './rules'

/** Asked entry by entry, in their order: the stage that begins with one. */
export interface StageFinder {
  beginsWith(activity: PlannerActivity): string | undefined
  /** How many stages have gone by; the second framework asks for what comes next with it. */
  passed(): number
}

/** A name opens once, above the first entry that reaches it. */
function once(stageOf: (activity: PlannerActivity) => string | undefined): StageFinder {
  const seen = new Set<string>()
  return {
    beginsWith(activity) {
      const stage = stageOf(activity)
      if (!stage || seen.has(stage)) return undefined
      seen.add(stage)
      return stage
    },
    passed: () => seen.size,
  }
}

function byDegreeDays(stages: NonNullable<PlannerRecord['cropProperties']>['stages'] = []): StageFinder {
  const marks = stages
    .map(({ stageName, stageStartGDD }) => ({ stageName, start: Math.trunc(asNumber(stageStartGDD)) }))
    .sort((a, b) => a.start - b.start)
  let at = -1
  return once(({ GDD_DAY }) => {
    const day = Math.trunc(asNumber(GDD_DAY))
    if (Number.isNaN(day)) return undefined
    while (marks[at + 1] && marks[at + 1]!.start <= day) at++
    return marks[at]?.stageName
  })
}

const dayOf = (date: Date | undefined) => formatAs('YYYYMMDD', date) ?? ''

function byDates(stages: DatedStage[]): StageFinder {
  let at = 0
  return {
    beginsWith({ datetime }) {
      const day = dayOf(datetime)
      while (at < stages.length - 1 && day > dayOf(stages[at]!.endDate)) at++
      const stage = stages[at]
      if (!stage || day < dayOf(stage.startDate) || day > dayOf(stage.endDate)) return undefined
      at++
      return stage.stageName
    },
    passed: () => at,
  }
}

export function stageFinder({ cropProperties }: PlannerRecord, { stages: source, hidesFuture }: Rules): StageFinder {
  const stages = cropProperties?.stages
  if (!hidesFuture) return byDates((stages ?? []) as DatedStage[])
  return source === 'table' && stages?.length ? byDegreeDays(stages) : once(({ STAGE }) => STAGE)
}

/** The growth stage in force at a moment. */
export const stageAt = (stages: readonly Partial<DatedStage>[] = [], time: Date | undefined) =>
  stages.findLast(({ startDate }) => startDate && dayOf(startDate) <= dayOf(time))
