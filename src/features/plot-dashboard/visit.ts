import { inject, provide, type InjectionKey } from 'vue'
import {
  call,
  takeTappedPlot,
  type DeviceTypeCode,
  type IrrigationStatusRecord,
  type PlotRecord,
  type SensorCode,
} from '@/backend'
import type { OptimumRangeBand } from '@/format'
import { go, hasEntitlement, reloadPage, user } from '@/session'
import { useAsked, type Asked } from './asked'
import { followMinute } from './minute'
import { rangesOfStage, sensorToOptimumPropertyMap } from './optimumRange'

export interface Device {
  deviceType?: DeviceTypeCode
  sensors: ReadonlySet<SensorCode>
}

/** Bands of good and bad readings; `null` where there are none. */
export type Ranges = readonly OptimumRangeBand[] | null

/** Where there must be an answer, none is a failure without a reason. */
function noAnswer(): never {
  throw undefined
}

/** Devices send numbers as texts too; a 0 is no reading. */
const wholeOrNull = (value: unknown) => (value ? parseInt(String(value), 10) || null : null)

/** Whether all that the page asks about a plot is the same for both records of it. */
const asksTheSame = (one: PlotRecord, other: PlotRecord) =>
  (['sensorNodes', 'sensorId', 'activeCropId', 'farmId'] as const).every(
    (field) => JSON.stringify(one[field]) === JSON.stringify(other[field]),
  )

const toBands = (ranges?: { min: number; max: number; status: string }[]): Ranges =>
  ranges?.map(({ min, max, status }) => ({ startRange: min, endRange: max, status })) ?? null

/**
 * What the pages of one plot share while somebody looks at it. Each item is asked for when it is first read, and once:
 * `visit.device.data` in a template is all a card needs. The next visit starts afresh.
 */
export function createVisit(plotId: string) {
  const asked = useAsked()
  const openedAt = new Date()
  followMinute()

  const tapped = takeTappedPlot(plotId)
  const plot = asked(
    async () => {
      const answer = (await call('getPlotDetails', plotId)) ?? noAnswer()
      if (tapped && !asksTheSame(tapped, answer)) reloadPage()
      return answer
    },
    { meanwhile: tapped },
  )

  /** Day on which the season of the plot's crop began. */
  const transplantedOn = asked(async (anew) => {
    const { activeCropId } = await plot.get(anew)
    return (activeCropId && (await call('getTransplantedOnDate', activeCropId))) || null
  })

  /** The plot's first device, with what it measures. */
  const device = asked(async (anew): Promise<Device> => {
    const { sensorNodes } = await plot.get(anew)
    const details = (await call('dashboardV3.DeviceDetails', sensorNodes?.[0])) ?? noAnswer()
    return { deviceType: details.deviceType, sensors: new Set(details.sensors) }
  })

  const batAndRssiDetails = asked(async (anew) => {
    const { sensorId } = await plot.get(anew)
    const { BAT, RSSI, lastSync } = (await call('dashboardV3.BatAndRssiData', sensorId)) ?? {}
    return {
      BAT: { value: wholeOrNull(BAT?.value), lastSync: BAT?.lastSync ?? null },
      RSSI: { value: wholeOrNull(RSSI?.value), lastSync: RSSI?.lastSync ?? null },
      lastSync: lastSync?.datetime ?? null,
    }
  })

  /** Hours in which one can spray; nothing for customers who have not bought it. */
  const deltaTData = asked(async () =>
    hasEntitlement('ENABLE_NEW_DELTA_T') || hasEntitlement('ENABLE_DELTA_T')
      ? call('getDeltaTData', plotId)
      : undefined,
  )

  const agrozone = asked(
    async (anew) => (await call('dashboardV3.getAgroZoneByZipcode', (await plot.get(anew)).geoCode?.zipcode)) ?? null,
    { quiet: true },
  )

  const optimumRangeStatusColors = asked(
    async (): Promise<Record<string, string>> => {
      const colors = (await call('dashboardV3.getOptimumRangeStatusColors')) ?? []
      return Object.fromEntries(colors.map(({ key, colour }) => [key, colour]))
    },
    { quiet: true },
  )

  const defaultOptimumRanges = asked(
    async () => {
      const defaults = (await call('dashboardV3.getDefaultOptimumRange')) ?? []
      return new Map(defaults.map(({ propertyIdentifier, properties }) => [propertyIdentifier, properties?.ranges]))
    },
    { quiet: true },
  )

  /** Ranges of both depths, with the advice that follows from the readings. */
  const soilMoisture = asked(
    async (anew) => {
      if (hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')) return { SOIL_B: null, SOIL_C: null }
      const [zone, { deviceType }] = await Promise.all([agrozone.get(anew), device.get(anew)])
      await optimumRangeStatusColors.get(anew)
      const answer = await call('dashboardV3.getSmartIrrigationConfigAndAdvice', {
        plotId,
        deviceType,
        climaticZoneId: zone?._id,
      })
      return {
        SOIL_B: toBands(answer?.sensorConfiguration?.SOIL_B),
        SOIL_C: toBands(answer?.sensorConfiguration?.SOIL_C),
        /** Text of a status key or of an advice, in the user's language. */
        labels: answer?.localizedLabels,
        /** Key of the advice's text. */
        advice: answer?.advisoryMessage?.message,
      }
    },
    { quiet: true },
  )

  async function rangesOfCrop(property: string, anew: boolean): Promise<Ranges> {
    const { crop } = await plot.get(anew)
    const zone = await agrozone.get(anew)
    await optimumRangeStatusColors.get(anew)
    const own =
      crop && !hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')
        ? await call('dashboardV3.getOptimumRangeForSensor', {
            propertyIdentifier: property,
            cropIdentifier: crop.cropIdentifier,
            varietyIdentifier: crop.varietyIdentifier,
            ageId: crop.age?.id,
            seasonId: crop.season?.id,
            climaticZoneId: zone?._id,
          })
        : undefined
    const start =
      own?.properties && crop?.totalGDD !== undefined ? await transplantedOn.get(anew).catch(() => null) : null
    const ofStage = own?.properties && rangesOfStage(own.properties, crop?.totalGDD, start)
    return ofStage ?? (await defaultOptimumRanges.get(anew)).get(property) ?? null
  }

  const rangesBySensor = new Map<SensorCode, Asked<Ranges>>()

  /** Ranges of a sensor in the crop's present stage. Without them, for whatever reason, a reading has no colour. */
  function optimumRanges(sensor: SensorCode): Asked<Ranges> {
    const known = rangesBySensor.get(sensor)
    if (known) return known
    const load = async (anew: boolean): Promise<Ranges> => {
      if (sensor === 'SOIL_B' || sensor === 'SOIL_C') return (await soilMoisture.get(anew))[sensor]
      const property = sensorToOptimumPropertyMap[sensor]
      return property ? rangesOfCrop(property, anew) : null
    }
    const ranges = asked((anew) => load(anew).catch(() => null))
    rangesBySensor.set(sensor, ranges)
    return ranges
  }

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
      advice: irrigationData?.datetime ? (irrigationData as IrrigationStatusRecord) : undefined,
      rainIsLikely: !!(answer && answer.rainfallChanceV2),
    }
  })

  const path = (...segments: string[]) =>
    `/plot-dashboard-v3/${[plotId, ...segments].map(encodeURIComponent).join('/')}`

  return {
    plotId,
    /** For what the tabs of other areas ask for as long as the visit lasts. */
    asked,
    /** The visit's fixed "now": trends reach back from here. */
    openedAt,
    plot,
    transplantedOn,
    device,
    batAndRssiDetails,
    deltaTData,
    agrozone,
    optimumRangeStatusColors,
    defaultOptimumRanges,
    optimumRanges,
    soilMoisture,
    showIrrigationV2SMCard,
    irrigationV2Data,
    /** Whether the plot belongs to the user's own customer, not to one who shared it. */
    isOwnPlot: () => !!user.value?.customer && isOwnedBy(plot.data, user.value.customer),
    /** Address of a page of this plot: `path('current', 'my-sensors')`. */
    path,
    open: (...segments: string[]) => go(path(...segments)),
  }
}

const isOwnedBy = (plot: PlotRecord | undefined, customer: string) => plot?.customer === customer

export type Visit = ReturnType<typeof createVisit>

const visitKey: InjectionKey<Visit> = Symbol('visit of a plot')

/** For the page of a plot; everything on it calls `useVisit`. */
export function provideVisit(plotId: string): Visit {
  const visit = createVisit(plotId)
  provide(visitKey, visit)
  return visit
}

export function useVisit(): Visit {
  const visit = inject(visitKey)
  if (!visit) throw new Error('No plot is being visited here')
  return visit
}
