/*
 * Gathers the data of one plot into a single object of loads and computed values. The kind of
 * device, fixed at creation, decides which loads ask the backend, and the others stay empty. For a
 * weather station the air data leads: it brings the plot record, on which the question about soil
 * moisture waits. What the user changes is laid over the loaded plot and not written into it.
 */
import { computed, shallowReactive, watch } from 'vue'
import { call, needed, type PlotRecord, type SensorCode } from '@/backend'
import { readableDays, tellsRain } from '@/features/growers/forecast'
import { asNumber, daysAhead, minute } from '@/format'
import { hasEntitlement, user } from '@/session'
import { sharedByPage } from '@/ui/sharedByPage'
import { isPresent } from '@/ui/status/deviceState'
import { useLoad } from '@/ui/useLoad'
import { judgeAir } from '../shared/cropWeather'
import { askAboutSoil } from '../shared/soilWords'
import { askForAdvice } from './irrigationAdvice'
import { rainBeside } from './soil/rain'
import { soilReadings } from './values/soilReadings'

/** What a plot has decides on what is asked for: nothing, a unit that lies in the soil, or a weather station. */
function createDashboard(plotId: string, device: string) {
  // The device comes as text: "true" means that there is none, "GSM_NODE4" is a unit in the soil,
  // and any other text counts as a weather station.
  const hasNoDevice = device === 'true'
  const isSoilUnit = device === 'GSM_NODE4'
  const measuresAir = !hasNoDevice && !isSoilUnit
  // An unwanted load is still created but answers undefined without a call. So the dashboard has
  // the same members for every kind of device, and readers need not ask which of them exist.
  const ask = <T>(wanted: boolean, load: () => Promise<T>, quiet = false) =>
    useLoad(async () => (wanted ? load() : undefined), [], { quiet })
  // The entitlement alone is not enough: a soil unit or a plot without a device asks for none of
  // these extras.
  const bought = (entitlement: Parameters<typeof hasEntitlement>[0]) => measuresAir && hasEntitlement(entitlement)

  const details = ask(hasNoDevice, () => needed(call('getPlotDetails', plotId)))
  const air = ask(measuresAir, () => needed(call('getPlotParameters', plotId)))
  const eto = ask(bought('ENABLE_EVAPOTRANSPIRATION'), () => call('getEtoData', plotId))
  const deltaT = ask(bought('ENABLE_DELTA_T'), () => call('getDeltaTData', plotId), true)
  const vpd = ask(bought('ENABLE_VPD'), () => call('getVPDData', plotId), true)
  const advice = ask(bought('ENABLE_SMART_IRRIGATION'), () => askForAdvice(plotId), true)
  // Weather stations are asked about the soil too. Only a soil unit sends true, the others null,
  // and a missing answer is read as an empty one.
  const ground = ask(!hasNoDevice, async () =>
    soilReadings((await call('getSoilAndLefParametersNew', plotId, isSoilUnit || null)) ?? {}),
  )
  const forecast = ask(measuresAir, async () => (await call('getPlotForeCastData', plotId))?.data ?? {})

  // With a forecast that has just come, the backend has worked out these two anew.
  watch(forecast.data, (answer) => {
    if (answer?.calculatedDeltaT && bought('ENABLE_DELTA_T')) void deltaT.reload()
    if (answer?.calculatedVPD && bought('ENABLE_VPD')) void vpd.reload()
  })

  /** What the user has changed since it was loaded. */
  const changes = shallowReactive<Pick<PlotRecord, 'KC' | 'gdd'>>({})
  // The record comes with the air data of a weather station, or from the details where there is no
  // device. A soil unit asks for neither, so its plot stays undefined.
  const loadedPlot = computed(() => air.data.value?.plotDetails ?? details.data.value)
  // Changes are spread last, so they win over the loaded record, even one loaded later. With a
  // loaded KC of 0.8 and a change to 1.1, cropFactor gives 1.1.
  const plot = computed(() => loadedPlot.value && { ...loadedPlot.value, ...changes })

  // Runs again when the air data changes, because the plot record needed for the question comes
  // with it. Until then, or with the newer crop framework, the answer is undefined.
  const { data: moisture } = useLoad(async () => {
    const record = air.data.value?.plotDetails
    return record && !hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') ? askAboutSoil(plotId, record) : undefined
  }, [air.data])

  // False until a plot has loaded, whereas isOwnPlot below is true as long as there is no air
  // data.
  const isOfUser = computed(() => !!plot.value && plot.value.customer === user.value?.customer)
  const days = computed(() => daysAhead(readableDays(forecast.data.value?.forecast?.forecastday)))

  // True only if the sensor map has all of the codes; while the air data is missing it is false.
  const measures = (...codes: SensorCode[]) => codes.every((code) => air.data.value?.sensorMap?.[code])

  return {
    plotId,
    hasNoDevice,
    isSoilUnit,
    details,
    plot,
    // Merges field by field: a KC given alone leaves an earlier changed gdd in place, but a given
    // gdd replaces the former one whole.
    change: (change: typeof changes) => Object.assign(changes, change),
    isOfUser,
    /** As long as nobody says otherwise; of a plot without a weather station nobody does. */
    isOwnPlot: computed(() => !air.data.value || isOfUser.value),
    air,
    measures,
    countsWarmth: computed(() => hasEntitlement('ENABLE_GROWING_DEGREE_DAYS') && measures('TC') && !!plot.value?.gdd),
    knowsWaterNeed: computed(() => hasEntitlement('ENABLE_EVAPOTRANSPIRATION') && measures('HUM', 'TC', 'PRES', 'ANE')),
    windDirection: computed(() => {
      const { windSpeed, windDirection } = air.data.value ?? {}
      // A calm has no direction, so "NE" at speed 0 becomes "-". A missing direction is passed on
      // as it is.
      return windDirection && asNumber(windSpeed) === 0 ? '-' : windDirection
    }),
    cropWeather: computed(() => {
      const { temp, hum, lastsync } = air.data.value ?? {}
      // One of the two readings is enough, but the device must be present, since old readings say
      // nothing about the weather now.
      if ((!temp && !hum) || !isPresent(lastsync)) return undefined
      return judgeAir(plot.value?.crop, asNumber(temp?.current), asNumber(hum?.current), minute.value).weather
    }),
    ground,
    /** Beside which readings of the upper soil it rained. */
    rain: computed(() => rainBeside(ground.data.value?.primary.series ?? [], air.data.value?.rainFallData)),
    moisture,
    advice,
    eto,
    deltaT,
    vpd,
    forecast,
    days,
    /** Late in the evening today has none left. */
    hours: computed(() => {
      const [today, tomorrow] = days.value
      // An empty list for today gives way to tomorrow's hours. Before any forecast has come the
      // result is an empty list, so readers can loop over it.
      return (today?.hour?.length ? today.hour : tomorrow?.hour) ?? []
    }),
    tellsRain: computed(() => tellsRain(days.value)),
    /** How much the crop drinks compared with a meadow. */
    cropFactor: computed(() => plot.value?.KC?.value ?? 1),
  }
}

export type Dashboard = ReturnType<typeof createDashboard>

export const [provideDashboard, useDashboard] = sharedByPage(createDashboard)
