import type { FarmRecord, PlotRecord, PlotSensorSummary } from '@/backend'
import { hasDevice } from '@/format'

export { hasDevice }

/** The farms' plots in order. One that comes twice keeps its first place and takes the later record. */
export function gatherPlots(farms: readonly Pick<FarmRecord, 'name' | 'plots'>[]): PlotRecord[] {
  const plots = new Map<string, PlotRecord>()
  for (const { name, plots: ofFarm = [] } of farms)
    for (const plot of ofFarm) plots.set(plot._id, { ...plot, farmName: name })
  return [...plots.values()]
}

export const withReadings = (plots: readonly PlotRecord[], summaries: Record<string, PlotSensorSummary> = {}) =>
  plots.map((plot) => {
    const sensorData = hasDevice(plot) ? summaries[plot.sensorId ?? ''] : undefined
    return sensorData ? { ...plot, sensorData } : plot
  })

const rank = (plot: PlotRecord) => {
  const type = hasDevice(plot) ? plot.sensorData?.deviceType : undefined
  if (!type) return 3
  return type === 'GSM_GATEWAY' ? 0 : type === 'GSM_NODE1' ? 1 : 2
}

/** What has the most to tell comes first: weather stations, irrigation units, other devices, plots without any. */
export const inCardOrder = (plots: readonly PlotRecord[]) => [...plots].sort((a, b) => rank(a) - rank(b))
