import type { CropStageSpan } from '@/backend'
import { progressOf } from '../card/stageProgress'

export interface Transition {
  fromStage: string
  toStage: string
}

export interface StageRow {
  name: string
  state: 'completed' | 'current' | 'next' | 'upcoming' | 'unknown'
  /** Growing degree days have passed its end. */
  isCompleted: boolean
  /** Percent of the track that is sure, and how far it may be. */
  solid: number
  striped: number
  transition?: Transition
}

/** The stage a crop stands in. The border of two stages belongs to the later one. */
export const currentStageIndex = (stages: readonly CropStageSpan[], gdd: number) =>
  stages.findLastIndex(({ stageStartGDD, stageEndGDD }) => stageStartGDD <= gdd && gdd <= stageEndGDD)

function transitionAt(stages: readonly CropStageSpan[], at: number, progress: number): Transition | undefined {
  const name = (index: number) => stages[index]?.stageName ?? ''
  if (at <= 0) return undefined
  if (progress <= 10) return { fromStage: name(at - 1), toStage: name(at) }
  if (progress >= 90 && at < stages.length - 1) return { fromStage: name(at), toStage: name(at + 1) }
  return undefined
}

/** All stages of a crop, and where it stands among them, if that is known. */
export function stageRows(stages: readonly CropStageSpan[], gdd?: number): StageRow[] {
  if (gdd === undefined)
    return stages.map(({ stageName: name }) => ({ name, state: 'unknown', isCompleted: false, solid: 0, striped: 0 }))
  const at = currentStageIndex(stages, gdd)
  return stages.map((stage, index) => {
    const isCompleted = gdd >= stage.stageEndGDD
    if (index === at) {
      const progress = progressOf(stage, gdd)
      return {
        name: stage.stageName,
        state: 'current',
        isCompleted,
        solid: progress,
        striped: progress > 90 ? 100 : 10,
        transition: transitionAt(stages, at, progress),
      }
    }
    const state = isCompleted ? 'completed' : at >= 0 && index === at + 1 ? 'next' : 'upcoming'
    return { name: stage.stageName, state, isCompleted, solid: isCompleted ? 100 : 0, striped: 0 }
  })
}
