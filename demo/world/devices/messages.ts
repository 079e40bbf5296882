import type { TelemetryRecord } from '../../../src/features/common/developer/backend'
import { plots } from '../land/plots'
import { addDevice, lastSync } from './devices'
import type { DeviceRow } from './kinds'
import { measure } from './readings'

/** On a workbench, and never quiet for long. */
addDevice('GSM_NODE1', {
  deviceSerialNo: '100000000000006',
  customer: 'customer-patil',
  dataFrequency: 20,
  silentFor: 0,
})

const MOST_KEPT = 35

/** Raw messages that are kept of a device; of one with a weak battery only a few came through. */
const kept = ({ battery = 0 }: DeviceRow) => (battery < 10 ? 4 : MOST_KEPT)

export const customerOfDevice = ({ customer, plotId }: DeviceRow) => plots.get(plotId)?.customer ?? customer

/** The latest messages of a device as it sent them, newest first. */
export function messagesOf(device: DeviceRow, most: number): TelemetryRecord[] {
  const last = lastSync(device)
  const place = plots.get(device.plotId) ?? plots.find(({ customer }) => customer === device.customer)[0]
  if (!last || !place) return []
  const step = (device.dataFrequency ?? 600) * 1000
  return Array.from({ length: Math.min(most, kept(device)) }, (_, back) => {
    const time = last.getTime() - back * step
    const values = device.sensors.map((sensor) => [sensor, measure(place, device, sensor, time, step)])
    return {
      _id: `${device.deviceSerialNo}-${time}`,
      deviceId: device.deviceId,
      datetime: new Date(time),
      ...Object.fromEntries(values),
    }
  })
}

/** Stands for a table that changes: devices speak without anybody writing it down. */
export const everyFewSeconds = {
  onChange(listener: () => void) {
    const timer = setInterval(listener, 5000).unref()
    return () => clearInterval(timer)
  },
}
