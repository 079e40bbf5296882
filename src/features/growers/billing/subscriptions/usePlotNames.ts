import { askNamedPlots } from '@/ui/plotNames'
import { useLoad } from '@/ui/useLoad'
import type { DeviceSubscriptionRecord } from './backend'

/** Names the plot on which a device stands, so that nobody takes it for another one. */
export function usePlotNames() {
  const { data: plots } = useLoad(askNamedPlots, [], { quiet: true })
  return ({ deviceSerialNo, plotData }: DeviceSubscriptionRecord) =>
    plotData && (plots.value?.find(({ sensorNodes }) => sensorNodes?.includes(deviceSerialNo))?.name ?? plotData.name)
}
