/*
 * Loads what a plot's soil moisture at two depths and its irrigation advice tell the user. The
 * moisture and soil loaders draw on the same `parameters` and hand `anew` on to it. Statuses and
 * soil words are for users without ENABLE_CROP_FRAMEWORK_V2, the advice for those with
 * ENABLE_SMART_IRRIGATION.
 */
import { computed } from 'vue'
import { call } from '@/backend'
import type { LoadedOnce, useLoadOnce } from '@/features/growers/plot-visit'
import { convertValueByParam } from '@/format'
import { hasEntitlement } from '@/session'
import { localizeDynamically } from '@/texts'
import { askAboutSoil, loadAdviceText } from '../shared/soilWords'
import type { MoistureStatus, PlotParametersRecord } from './backend'

/** What the moisture of both depths means, and what follows from it. */
export function askAboutMoisture(
  loadOnce: ReturnType<typeof useLoadOnce>,
  plotId: string,
  parameters: LoadedOnce<PlotParametersRecord>,
) {
  const isV2 = hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')

  const moistureStatus = (sensor: 'SOIL_B' | 'SOIL_C') =>
    loadOnce(async (anew): Promise<MoistureStatus | null> => {
      const { plotDetails, sensorMap, soilPrimary, soilSecondary } = await parameters.get(anew)
      const isPrimary = sensor === 'SOIL_B'
      const reading = Number(convertValueByParam(sensor, isPrimary ? soilPrimary : soilSecondary))
      // A sensor that isn't mapped or a reading that is no finite number gives `null` before the
      // backend is asked.
      if (isV2 || !sensorMap?.[sensor] || !Number.isFinite(reading)) return null
      const depth = isPrimary ? 'primarySoilMoistureStatus' : 'secondarySoilMoistureStatus'
      const answer = await call('getSoilSensorStatusData', plotDetails, reading, depth)
      return answer?.status && answer.color ? answer : null
    })

  /** Words that the irrigation advice may use. */
  const soilTexts = loadOnce(async (anew) => {
    // The answer is dropped, since `askAboutSoil` merges its words into the texts itself.
    if (!isV2) await askAboutSoil(plotId, (await parameters.get(anew)).plotDetails)
    return null
  })

  const irrigationAdvice = loadOnce(
    async () => {
      if (!hasEntitlement('ENABLE_SMART_IRRIGATION')) return null
      const { message, water } = (await call('getIrrigationAdvice', plotId)) ?? {}
      if (!message) return null
      // Awaited so that the text has been merged before the advice appears; `loadAdviceText`
      // swallows a failed call, so the advice still comes.
      await loadAdviceText(message)
      return { message, water }
    },
    { quiet: true },
  )

  // `soilTexts.data` holds no words; reading it makes it a dependency, so the advice is worded
  // again once the soil words are merged.
  const adviceText = computed(() => {
    const { message, water } = irrigationAdvice.data ?? {}
    void soilTexts.data
    return message && localizeDynamically(message, { cropwater: water ?? '' })
  })

  return {
    moisture: { SOIL_B: moistureStatus('SOIL_B'), SOIL_C: moistureStatus('SOIL_C') },
    irrigationAdvice,
    adviceText,
  }
}
