import type { OwnPest, OwnPestModel } from '../backend'

export interface Stage {
  name: string
  threshold: string
}

/** A pest as it is being described. */
export interface PestDraft {
  name: string
  description: string
  baseTemperature: string
  stages: Stage[]
}

export const emptyStage = (): Stage => ({ name: '', threshold: '' })
export const emptyPest = (): PestDraft => ({
  name: '',
  description: '',
  baseTemperature: '',
  stages: [emptyStage()],
})

const valueOf = ({ threshold }: Stage) => Number.parseFloat(threshold)

/** Whether some stage before has a threshold that a stage does not exceed. What is no number yet is left out. */
export const isOutOfOrder = (stages: readonly Stage[], at: number) =>
  stages.slice(0, at).some((before) => valueOf(before) >= valueOf(stages[at]!))

/** Stages at the same threshold are marked, and saved all the same. */
export const canBeSaved = ({ stages }: PestDraft) =>
  !stages.some((stage, at) => at > 0 && valueOf(stage) < valueOf(stages[at - 1]!))

export function recordsOf({ name, description, baseTemperature, stages }: PestDraft, creator: string) {
  const pest: OwnPest = { name, desc: description, creator, img: '/pdd-default-icon.png' }
  const thresholds = stages.map((stage) => ({ name: stage.name, value: valueOf(stage) }))
  const model: OwnPestModel = { name, creator, thresholds, baseTemperature }
  return [pest, model] as const
}
