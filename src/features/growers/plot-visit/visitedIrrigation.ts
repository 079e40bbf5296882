import { call, type IrrigationAdviceRecord } from '@/backend'
import { hasEntitlement } from '@/session'
import type { MakeAsked } from './asked'
import type { VisitedPlot } from './visitedPlot'

/** The advice of the second crop framework on watering the plot, as of the moment at which the visit began. */
export function askForIrrigation(asked: MakeAsked, openedAt: Date, { plot, device }: VisitedPlot) {
  /** Whether the plot has the irrigation card of the second crop framework. */
  const showIrrigationV2SMCard = asked(
    async (anew) => {
      const [{ crop, farmId }, { sensors }] = await Promise.all([plot.get(anew), device.get(anew)])
      const may =
        !!crop &&
        sensors.has('SOIL_B') &&
        sensors.has('SOIL_C') &&
        hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') &&
        (hasEntitlement('ENABLE_CROP_V2_IRRIGATION') || hasEntitlement('ENABLE_CROP_V2_UPDATED_SMART_IRRIGATION'))
      return may && !!farmId && (await call('doesFarmHasMainUnit', farmId))
    },
    { quiet: true },
  )

  const irrigationV2Data = asked(async (anew) => {
    const answer = await call('getV2IrrigationStatusData', await plot.get(anew), openedAt)
    const { irrigationData } = answer || {}
    return {
      /** None while nothing has been worked out. */
      advice: irrigationData?.datetime ? (irrigationData as IrrigationAdviceRecord) : undefined,
      rainIsLikely: !!(answer && answer.rainfallChanceV2),
    }
  })

  return { showIrrigationV2SMCard, irrigationV2Data }
}
