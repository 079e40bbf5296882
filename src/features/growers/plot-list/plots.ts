import { call, type DeviceTypeCode, type PlotRecord, type PlotSensorSummary, type SensorCode } from '@/backend'
import { hasDevice } from '@/format'

interface FarmWithPlots<Plot> {
  name?: string
  plots?: readonly Plot[]
}

/** The farms' plots in order. One that comes twice keeps its first place and takes the later record. */
export function gatherPlots<Plot extends { _id: string }>(
  farms: readonly FarmWithPlots<Plot>[],
  keyOf = ({ _id }: Plot) => _id,
) {
  const plots = new Map<string, Plot & { farmName?: string }>()
  for (const { name, plots: ofFarm = [] } of farms)
    for (const plot of ofFarm) plots.set(keyOf(plot), { farmName: name, ...plot })
  return [...plots.values()]
}

/** The first generation's lists show one plot for each place where telemetry is stored. */
export const byTelemetry = ({ _id, sensorId }: PlotRecord) => sensorId || _id

export const withReadings = (plots: readonly PlotRecord[], summaries: Record<string, PlotSensorSummary> = {}) =>
  plots.map((plot) => {
    const sensorData = hasDevice(plot) ? summaries[plot.sensorId ?? ''] : undefined
    return sensorData ? { ...plot, sensorData } : plot
  })

/** What the backend needs to tell how far the crops on these plots are. */
export const cropQuestions = (plots: readonly PlotRecord[]) =>
  plots.flatMap(({ _id, activeCropId, crop, geoCode }) =>
    crop
      ? [{ plotId: _id, varietyIdentifier: crop.varietyIdentifier, activeCropId, crop, geoCode: geoCode?.zipcode }]
      : [],
  )

const typeOf = (plot: PlotRecord) => (hasDevice(plot) ? plot.sensorData?.deviceType : undefined)

const rank = (type?: DeviceTypeCode) => {
  if (!type) return 3
  return type === 'GSM_GATEWAY' ? 0 : type === 'GSM_NODE1' ? 1 : 2
}

/** What has the most to tell comes first: weather stations, irrigation units, other devices, plots without any. */
export const inOrderOf = <Plot>(type: (plot: Plot) => DeviceTypeCode | undefined, plots: readonly Plot[]) =>
  [...plots].sort((a, b) => rank(type(a)) - rank(type(b)))

export const inCardOrder = (plots: readonly PlotRecord[]) => inOrderOf(typeOf, plots)

/** How strong the signal was with which a device spoke last. */
export function strengthOf(summary?: PlotSensorSummary): number | undefined {
  const reading = summary?.sensorSpecificData?.find(({ sensor }) => sensor === 'RSSI')
  return reading && parseInt(String(reading.value), 10)
}

const CARD_SENSORS: SensorCode[] = ['TC', 'HUM', 'SOIL_B', 'RSSI']

/** The plots with their readings, which may stay away. */
export async function readPlots(plots: readonly PlotRecord[], meanwhile: (plots: PlotRecord[]) => void) {
  const ids = plots.filter(hasDevice).map(({ sensorId = '' }) => sensorId)
  if (!ids.length) return inCardOrder(plots)
  meanwhile(plots.map((plot) => ({ ...plot, isUnread: hasDevice(plot) })))
  return inCardOrder(withReadings(plots, await call('getSensorDataBySensorIds', ids, CARD_SENSORS)))
}
