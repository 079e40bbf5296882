import { computed, ref } from 'vue'
import { call, needed, type DeviceTypeCode, type SensorCode, type VpdReport } from '@/backend'
import { readableDays } from '@/features/growers/forecast'
import type { OptimumBands } from '@/features/growers/plot-list'
import { useLoadOnce } from '@/features/growers/plot-visit'
import { daysAhead, minute, nextSlots, presentSlot } from '@/format'
import { hasEntitlement, user } from '@/session'
import { sharedByPage } from '@/ui/sharedByPage'
import { isPresent } from '@/ui/status/deviceState'
import { judgeAir } from '../shared/cropWeather'
import type { PlotParametersRecord } from './backend'
import { loadBands } from './bands'
import { askAboutMoisture } from './moisture'

const says = (report?: VpdReport) => !!(report?.actualVPD || report?.forecastedVPD?.vpd?.length)

/**
 * What the pages of one plot show, each answer in a place of its own. It is asked for when it is first read.
 * `nodevice` is "true" for a plot without a device, else the type of its device.
 */
export function createDashboard(plotId: string, nodevice: string) {
  const loadOnce = useLoadOnce()
  const hasDevice = nodevice !== 'true'
  const deviceType = hasDevice ? (nodevice as DeviceTypeCode) : undefined

  const parameters = loadOnce(async (): Promise<PlotParametersRecord> => {
    const answer = hasDevice
      ? await needed(call('v2/getPlotParameters', plotId))
      : { plotDetails: await needed(call('getPlotDetails', plotId)) }
    await needed(Promise.resolve(answer.plotDetails))
    return answer
  })
  const plot = computed(() => parameters.data?.plotDetails)
  const has = (...sensors: SensorCode[]) => sensors.every((sensor) => parameters.data?.sensorMap?.[sensor])

  const bands = loadOnce<OptimumBands | null>(async (anew, show) =>
    loadBands((await parameters.get(anew)).plotDetails, deviceType, show),
  )

  const chillingHours = loadOnce(async () =>
    hasEntitlement('ENABLE_CHILLING_HOURS') ? ((await call('getChillingHours', plotId)) ?? null) : null,
  )

  const hasMainUnit = loadOnce(
    async (anew) => {
      const { farmId } = (await parameters.get(anew)).plotDetails
      return farmId ? ((await call('doesFarmHasMainUnit', farmId)) ?? null) : null
    },
    { quiet: true },
  )

  /** A soil-moisture unit knows nothing of the weather. */
  const hasForecast = hasDevice && deviceType !== 'GSM_NODE4'
  const forecast = loadOnce(async () => {
    if (!hasForecast) return { days: [] }
    const { forecast, calculatedDeltaT, calculatedVPD } = (await needed(call('getPlotForeCastData', plotId))).data ?? {}
    return { days: readableDays(forecast?.forecastday), calculatedDeltaT, calculatedVPD }
  })
  const days = computed(() => daysAhead(forecast.data?.days))

  /** Whether what the device has measured still tells how things are. */
  const hasPresentReadings = computed(() => isPresent(parameters.data?.lastsync))

  const deltaT = loadOnce(() => call('getDeltaTData', plotId))
  const vpdData = loadOnce(async () => (await call('getVPDData', plotId)) ?? {})

  /** Nothing where neither the device nor the forecast tells how thirsty the air is. */
  const vpd = computed(() => {
    const measured = parameters.data?.vpd
    if (!says(measured) && !forecast.data?.calculatedVPD) return undefined
    const report = says(measured) ? measured : vpdData.data
    const { actualVPD: actual, forecastedVPD } = report ?? {}
    const present = presentSlot({ actual, forecast: forecastedVPD?.vpd }, minute.value)
    return {
      state: says(measured) ? parameters : vpdData,
      actual: present && { createdOn: undefined, ...present },
      coming: nextSlots(forecastedVPD?.vpd, minute.value),
    }
  })

  /** Days of which is known how much the crop will drink. */
  const thirst = computed(() => daysAhead(parameters.data?.foreCastETList))

  const savedKc = ref<number | string>()
  const history = ref<SensorCode>()

  return {
    plotId,
    /** The sensor whose history lies over the page. */
    history,
    hasDevice,
    hasForecast,
    deviceType,
    parameters,
    plot,
    has,
    bands,
    ...askAboutMoisture(loadOnce, plotId, parameters),
    chillingHours,
    hasMainUnit,
    forecast,
    days,
    deltaT,
    vpd,
    thirst,
    hasPresentReadings,
    /** The crop factor as it was last saved. */
    kc: computed({
      get(): string | number {
        const kc = String(savedKc.value ?? plot.value?.KC?.value ?? '').trim()
        return Number(kc) ? kc : 1
      },
      set: (kc) => (savedKc.value = kc),
    }),
    /** What the air means for the crop now. */
    air: computed(() => {
      const { temp, hum, plotDetails } = (hasPresentReadings.value && parameters.data) || {}
      const [warmth, damp] = [temp, hum].map((of) => parseFloat(String(of?.current)))
      return judgeAir(plotDetails?.crop, warmth!, damp!, minute.value)
    }),
    isOwnPlot: () => !!user.value?.customer && plot.value?.customer === user.value.customer,
  }
}

export const [provideDashboard, useDashboard] = sharedByPage(createDashboard)
