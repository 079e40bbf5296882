import type { CropStageChangeRecord } from '../backend'
import { progressOf } from '../card/stageProgress'
import type { PlotStages } from './stageHistory'
import { currentStageIndex, type Transition } from './stageRows'

/** Between which stages a plot's plants may stand right now; early in a stage, and while nothing is known. */
export function changeTransition(
  { previousStage, currentStage }: Pick<CropStageChangeRecord, 'previousStage' | 'currentStage'>,
  { stages, gdd }: PlotStages = { stages: [] },
): Transition | undefined {
  const at = gdd ? currentStageIndex(stages, gdd) : -1
  const stage = stages[at]
  const progress = stage && gdd ? progressOf(stage, gdd) : 0
  if (progress <= 10) return { fromStage: previousStage, toStage: currentStage }
  const next = stages[at + 1]
  return progress >= 90 && next ? { fromStage: currentStage, toStage: next.stageName } : undefined
}
