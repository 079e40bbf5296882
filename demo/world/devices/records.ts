import type { DeviceRecord } from '../../../src/backend/records'
import type { DeviceFilter } from '../../../src/features/staff/devices/backend'
import type { DeviceRow } from './kinds'

/** What staff know of a device, nothing of how the demo makes it speak. */
export function deviceRecord(device: DeviceRow): DeviceRecord {
  const { silentFor: _1, battery: _2, signal: _3, leftPlot: _4, plotId: _5, _id: _6, ...record } = device
  return record
}

const holds = (list: readonly unknown[] | undefined, value: unknown) => !list?.length || list.includes(value)

/** Whether a device is among those asked for. */
export const deviceFilter =
  ({ devicesTypes, status, hardwareVersion }: DeviceFilter) =>
  (device: DeviceRow) =>
    holds(devicesTypes, device.deviceType) &&
    holds(status, String(!device.revoked)) &&
    holds(hardwareVersion, device.hardwareVersion)

/** A part of what passes, without a look at all that follows. */
export function* take<T>(from: Iterable<T>, passes: (one: T) => boolean, first: number, count: number) {
  let place = 0
  for (const one of from) {
    if (place >= first + count) return
    if (passes(one) && place++ >= first) yield one
  }
}
