import { call, type IrrigationAdviceRecord } from '@/backend'
import { hasIrrigationV2 } from '@/session'
import type { LoadOnce } from './loadOnce'
import type { VisitedPlot } from './visitedPlot'

/** The advice of the second crop framework on watering the plot, as of the moment at which the visit began. */
export function askForIrrigation(loadOnce: LoadOnce, openedAt: Date, { plot, device }: VisitedPlot) {
  /** Whether the plot has the irrigation card of the second crop framework. */
  const showIrrigationV2SMCard = loadOnce(
    async (anew) => {
      const [{ crop, farmId }, { sensors }] = await Promise.all([plot.get(anew), device.get(anew)])
      const isOffered = !!crop && sensors.has('SOIL_B') && sensors.has('SOIL_C') && hasIrrigationV2()
      return isOffered && !!farmId && (await call('doesFarmHasMainUnit', farmId))
    },
    { quiet: true },
  )

  const irrigationV2Data = loadOnce(async (anew) => {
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
