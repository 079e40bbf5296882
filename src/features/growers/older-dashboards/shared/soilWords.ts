import { call, type PlotRecord } from '@/backend'
import { mergeIrrigationTexts } from '@/texts'

/** How the soil moisture of a plot is judged. The words of it, and of the irrigation advice, come along. */
export async function askAboutSoil(plotId: string, { activeCropId, soil, crop }: PlotRecord) {
  const answer = await call(
    'getSoilMoistureInterpretationAndRecommendation',
    plotId,
    activeCropId,
    soil?.identifier,
    crop?.cropIdentifier,
    crop?.varietyIdentifier,
  )
  mergeIrrigationTexts(answer?.localization)
  return answer
}

/** The text of an irrigation advice. One without a text still shows, by its name. */
export const loadAdviceText = (key: string) =>
  call('getAllSmartIrrigationLocalization', [key]).then(mergeIrrigationTexts, () => {})
