import type { CropStageSpan } from '@/backend'

export interface StageProgress {
  /** Past the last stage. */
  seasonEnded: boolean
  current?: string
  /** Nothing after the last stage: then comes the harvest. */
  next?: string
  /** Percent of the current stage. */
  progress: number
  /** Widths of the two parts of the bar in percent: what is sure, and below it how far it may be. */
  solid: number
  striped: number
}

/** Percent of a stage that so many degree days have covered. */
export const progressOf = ({ stageStartGDD, stageEndGDD }: CropStageSpan, gdd: number) =>
  stageEndGDD === stageStartGDD ? 0 : ((gdd - stageStartGDD) / (stageEndGDD - stageStartGDD)) * 100

/** Where a crop with so many degree days stands, if that is known. The border of two stages belongs to the earlier one. */
export function stageProgress(stages: readonly CropStageSpan[] = [], gdd = NaN): StageProgress {
  const last = stages.at(-1)
  if (last && gdd > last.stageEndGDD) return { seasonEnded: true, progress: 0, solid: 0, striped: 0 }

  const index = stages.findIndex(({ stageStartGDD, stageEndGDD }) => stageStartGDD <= gdd && gdd <= stageEndGDD)
  const stage = stages[index]
  if (!stage) return { seasonEnded: false, progress: 0, solid: 0, striped: 0 }

  const progress = progressOf(stage, gdd)
  const isEarly = progress > 3 && progress < 10
  const solid = isEarly && index > 0 ? 0 : 0.9 * progress
  const striped = (isEarly && index === 0) || (progress > 10 && progress < 90) ? 0 : 1.1 * progress
  return {
    seasonEnded: false,
    current: stage.stageName,
    next: stages[index + 1]?.stageName,
    progress,
    solid: Math.min(solid, 100),
    striped: Math.min(Math.max(striped, 4), 100),
  }
}
