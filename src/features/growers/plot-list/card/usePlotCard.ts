import { computed } from 'vue'
import { call, type PlotRecord } from '@/backend'
import { showError } from '@/notices'
import { hasEntitlement, hasIrrigationV2 } from '@/session'
import { useLoad } from '@/ui/useLoad'
import { loadCardReadings, type CardReadings } from './cardReadings'
import { useQuestions } from './questions'

/** What a card asks for itself. Each answer fills its own place; a failure leaves the others alone. */
export function usePlotCard(present: () => PlotRecord) {
  const plot = present()
  const askOnce = useQuestions()
  const isV2 = hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')
  const advisesIrrigation = hasIrrigationV2()
  const hasReadings = computed(() => {
    const { deviceType, sensorSpecificData } = present().sensorData ?? {}
    return !!sensorSpecificData?.length && !!deviceType
  })

  let started: Promise<Date | undefined> | undefined
  /** The day on which the season began, as far as it is known. */
  const seasonStart = () =>
    (started ??= plot.activeCropId
      ? call('getTransplantedOnDate', plot.activeCropId).catch((error) => void showError(error))
      : Promise.resolve(undefined))

  /** Soil alone does not tell how much water a crop needs. */
  const showIrrigationDial = async (ask: typeof call) =>
    !!plot.crop &&
    (present().sensorData?.deviceType !== 'GSM_NODE4' || !!(await ask('doesFarmHasMainUnit', plot.farmId ?? '')))

  const readings = useLoad<CardReadings | null>(
    (anew, meanwhile) => {
      if (!hasReadings.value) return null
      const ask = anew ? call : askOnce
      return loadCardReadings({
        plot: present(),
        ask,
        seasonStart,
        advisesIrrigation,
        showIrrigationDial: () => showIrrigationDial(ask),
        meanwhile,
      })
    },
    [hasReadings],
  )

  const cropV2 = useLoad(async () =>
    isV2 && plot.crop?.cropIdentifier ? ((await call('getCropV2LocaleForPlotCard', plot)) ?? null) : null,
  )

  return {
    isV2,
    hasReadings,
    seasonStart,
    readings,
    cropV2: cropV2.data,
    seasonStartLabel: computed(() => cropV2.data.value && (cropV2.data.value.seasonStartLabel || 'transplantation')),
  }
}

export type PlotCardData = ReturnType<typeof usePlotCard>
