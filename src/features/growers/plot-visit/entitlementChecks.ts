import type { DeviceTypeCode, PlotRecord, SensorCode } from '@/backend'
import { hasEntitlement } from '@/session'

type Sensors = ReadonlySet<SensorCode> | undefined

/** Crops with risk dials, each with its diseases and pests that live in the soil. */
const soilBourneDiseasePestMap: Readonly<Record<string, readonly string[]>> = {
  KIRVO_CROP_POMEGRANATE: ['POMEGRANATE_ROOT_KNOT_NEMATODE', 'POMEGRANATE_WILT'],
  KIRVO_CROP_GRAPE: ['GRAPE_NEMATODE'],
  KIRVO_CROP_GUAVA: ['GUAVA_FUSARIUM_WILT'],
  KIRVO_CROP_BANANA: ['BANANA_PANAMA_WILT', 'BANANA_RHIZOME_ROT'],
}
export const supportedCrops = Object.keys(soilBourneDiseasePestMap)

/** Whether the device can tell when to spray. */
export const deltaTEntitlementCheck = (sensors: Sensors) =>
  !!sensors?.has('ANE') && sensors.has('PLV2') && hasEntitlement('ENABLE_NEW_DELTA_T')

/** Whether the plot has risk dials: a soil-moisture unit knows the risks of the soil, a weather unit all. */
export function riskDialEntitlementCheck({
  sensors,
  plotDetails,
  deviceType,
}: {
  sensors: Sensors
  plotDetails?: PlotRecord
  deviceType?: DeviceTypeCode
}) {
  const soilModels = soilBourneDiseasePestMap[plotDetails?.crop?.cropIdentifier ?? '']
  return (
    !!soilModels &&
    (deviceType === 'GSM_NODE4' || (!!sensors?.has('TC') && sensors.has('HUM'))) &&
    !hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') &&
    hasEntitlement('ENABLE_RISK_INDICATOR') &&
    (hasEntitlement('ENABLE_PEST_PREDICTION') || hasEntitlement('ENABLE_DISEASE_PREDICTION'))
  )
}
