import { bucketUrl, type CropV2Stage, type PlotCropRecord } from '@/backend'
import { cropAdditionProcess, getCropIconImage, getCropStageIcon, SEASON_START_LABELS } from '@/format'

export interface CropStage {
  cropIcon?: string
  /** Name or identifier, for `tCrop`. */
  stage?: string
  stageIcon?: string
  /** Growing degree days so far; absent where nobody counts them. */
  gdd?: number
}

/** What the two crop frameworks say about a crop, in one form. `answer` may still be on its way. */
export function cropStageOf(
  { cropIdentifier }: PlotCropRecord,
  answer: CropV2Stage | undefined,
  isV2: boolean,
): CropStage {
  if (!isV2)
    return {
      cropIcon: getCropIconImage(cropIdentifier),
      stage: answer?.currentStage,
      stageIcon: getCropStageIcon(answer?.currentStage),
      gdd: answer?.totalGDD,
    }
  const { key, cGDD } = answer?.growthStage ?? {}
  return {
    cropIcon: bucketUrl(`crop-image/${cropIdentifier}`),
    ...(key && { stage: key, stageIcon: bucketUrl(`stage-image/${key}`), gdd: cGDD }),
  }
}

/** How to ask for the day on which the season of a crop of the first framework began. */
export function seasonStartOf(cropIdentifier?: string) {
  const process = cropAdditionProcess(cropIdentifier) ?? 'TRANSPLANTATION'
  return { process, label: SEASON_START_LABELS[process] }
}
