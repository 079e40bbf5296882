import type { CropStageRecord } from '../backend'

/** What is wrong with the degree days of the stages. Both bounds of a stage belong to it, so no two may share one. */
export function faultOfRanges(stages: Pick<CropStageRecord, 'stageStartGDD' | 'stageEndGDD'>[]): string | undefined {
  const ranges = stages.map(({ stageStartGDD, stageEndGDD }) => [Number(stageStartGDD), Number(stageEndGDD)] as const)
  if (ranges.some(([start, end]) => start >= end)) return 'End GDD must be more than Start GDD.'
  const overlaps = ranges.some(([start, end], at) =>
    ranges.slice(at + 1).some(([laterStart, laterEnd]) => start <= laterEnd && laterStart <= end),
  )
  return overlaps ? 'One or more stage GDD range is overlapping! Please check.' : undefined
}
