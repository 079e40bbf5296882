/*
 * Turns each growth stage into a list of names and values, with the stage code marked so that it
 * can be told from the rest.
 */
import type { CropV2StageRecord } from '@/backend'
import { plainText } from '@/format'
import { tCrop } from '@/texts'

const labels: Record<string, string> = {
  stageName: 'Name',
  startDuration: 'Start Duration',
  endDuration: 'End Duration',
  startGDD: 'Start GDD',
  endGDD: 'End GDD',
  cropFactor: 'Crop Factor',
  repeatGrowthStage: 'Repeat Growth Stage',
  repeatGrowthRatio: 'Repeat Growth Ratio',
  stageCode: 'Stage Code',
}

/** The first stage says which fields are shown of all. */
export function stageFacts(stages: readonly CropV2StageRecord[]) {
  // Read once for the whole list, so the stages all have the same facts in the same order; without
  // stages the result is empty.
  const fields = Object.keys(stages[0] ?? {}).filter((field) => field !== 'mainRecord' && field !== 'uploadDetails')
  return stages.map((stage) =>
    fields.map((field) => ({
      name: labels[field] ?? '',
      value: plainText(tCrop(stage[field as keyof CropV2StageRecord])),
      code: field === 'stageCode',
    })),
  )
}
