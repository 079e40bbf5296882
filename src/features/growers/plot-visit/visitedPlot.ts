import { call, takeTappedPlot, type DeviceTypeCode, type PlotRecord, type SensorCode } from '@/backend'
import { mayInterrupt } from '@/notices'
import { reloadPage } from '@/session'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import type { LoadOnce } from './loadOnce'

export interface Device {
  deviceType?: DeviceTypeCode
  sensors: ReadonlySet<SensorCode>
}

/** Where there must be an answer, none is a failure without a reason. */
function noAnswer(): never {
  throw undefined
}

/** Devices send numbers as texts too; a 0 is no reading. */
const wholeOf = (value?: number | string) => parseInt(String(value), 10) || undefined

/** Whether all that the page asks about a plot is the same for both records of it. */
const asksTheSame = (one: PlotRecord, other: PlotRecord) =>
  (['sensorNodes', 'sensorId', 'activeCropId', 'farmId'] as const).every(
    (field) => JSON.stringify(one[field]) === JSON.stringify(other[field]),
  )

/** The plot itself, its season and its device. */
export function askAboutPlot(loadOnce: LoadOnce, plotId: string) {
  const tapped = takeTappedPlot(plotId)
  const isOpen = whilePageIsOpen()
  async function beginAnew() {
    await mayInterrupt()
    if (isOpen()) reloadPage()
  }
  const plot = loadOnce(
    async () => {
      const answer = (await call('getPlotDetails', plotId)) ?? noAnswer()
      if (tapped && !asksTheSame(tapped, answer)) void beginAnew()
      return answer
    },
    { meanwhile: tapped },
  )

  /** Day on which the season of the plot's crop began. */
  const transplantedOn = loadOnce(async (anew) => {
    const { activeCropId } = await plot.get(anew)
    return (activeCropId && (await call('getTransplantedOnDate', activeCropId))) || null
  })

  /** The plot's first device, with what it measures. */
  const device = loadOnce(async (anew): Promise<Device> => {
    const { sensorNodes } = await plot.get(anew)
    const details = (await call('dashboardV3.DeviceDetails', sensorNodes?.[0])) ?? noAnswer()
    return { deviceType: details.deviceType, sensors: new Set(details.sensors) }
  })

  const batAndRssiDetails = loadOnce(async (anew) => {
    const { sensorId } = await plot.get(anew)
    const { BAT, RSSI, lastSync } = (await call('dashboardV3.BatAndRssiData', sensorId)) ?? {}
    return {
      BAT: { value: wholeOf(BAT?.value) },
      RSSI: { value: wholeOf(RSSI?.value), lastSync: RSSI?.lastSync },
      lastSync: lastSync?.datetime,
    }
  })

  return { plot, transplantedOn, device, batAndRssiDetails }
}

export type VisitedPlot = ReturnType<typeof askAboutPlot>
