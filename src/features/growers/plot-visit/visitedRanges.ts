import { call, type SensorCode } from '@/backend'
import { rangeProperties, type OptimumRangeBand } from '@/format'
import { hasEntitlement } from '@/session'
import type { LoadedOnce, LoadOnce } from './loadOnce'
import { rangesOfStage } from './optimumRange'
import type { VisitedPlot } from './visitedPlot'

/** Bands of good and bad readings; `null` where there are none. */
export type Ranges = readonly OptimumRangeBand[] | null

const toBands = (ranges?: { min: number; max: number; status: string }[]): Ranges =>
  ranges?.map(({ min, max, status }) => ({ startRange: min, endRange: max, status })) ?? null

/** What the readings of the plot are measured against. */
export function askForRanges(loadOnce: LoadOnce, plotId: string, { plot, transplantedOn, device }: VisitedPlot) {
  const agrozone = loadOnce(
    async (anew) => (await call('dashboardV3.getAgroZoneByZipcode', (await plot.get(anew)).geoCode?.zipcode)) ?? null,
    { quiet: true },
  )

  const optimumRangeStatusColors = loadOnce(
    async (): Promise<Record<string, string>> => {
      const colors = (await call('dashboardV3.getOptimumRangeStatusColors')) ?? []
      return Object.fromEntries(colors.map(({ key, colour }) => [key, colour]))
    },
    { quiet: true },
  )

  const defaultOptimumRanges = loadOnce(
    async () => {
      const defaults = (await call('dashboardV3.getDefaultOptimumRange')) ?? []
      return new Map(defaults.map(({ propertyIdentifier, properties }) => [propertyIdentifier, properties?.ranges]))
    },
    { quiet: true },
  )

  /** Ranges of both depths, with the advice that follows from the readings. */
  const soilMoisture = loadOnce(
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
    // The list may know the crop as it was before somebody changed it.
    const { crop } = await plot.getAnswer(anew)
    const zone = await agrozone.get(anew)
    await optimumRangeStatusColors.get(anew)
    const ofCrop =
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
      ofCrop?.properties && crop?.totalGDD !== undefined ? await transplantedOn.get(anew).catch(() => null) : null
    const ofStage = ofCrop?.properties && rangesOfStage(ofCrop.properties, crop?.totalGDD, start)
    return ofStage ?? (await defaultOptimumRanges.get(anew)).get(property) ?? null
  }

  const rangesBySensor = new Map<SensorCode, LoadedOnce<Ranges>>()

  /** Ranges of a sensor in the crop's present stage. Without them, for whatever reason, a reading has no colour. */
  function optimumRanges(sensor: SensorCode): LoadedOnce<Ranges> {
    const known = rangesBySensor.get(sensor)
    if (known) return known
    const load = async (anew: boolean): Promise<Ranges> => {
      if (sensor === 'SOIL_B' || sensor === 'SOIL_C') return (await soilMoisture.get(anew))[sensor]
      const property = rangeProperties[sensor]
      return property ? rangesOfCrop(property, anew) : null
    }
    const ranges = loadOnce((anew) => load(anew).catch(() => null))
    rangesBySensor.set(sensor, ranges)
    return ranges
  }

  return { agrozone, optimumRangeStatusColors, defaultOptimumRanges, optimumRanges, soilMoisture }
}
