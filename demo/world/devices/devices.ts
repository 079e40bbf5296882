import type { DeviceTypeCode } from '../../../src/backend/records'
import { DAY, HOUR, MINUTE, ago } from '../clock'
import { Table } from '../table'
import { type DeviceRow, sensorsOf } from './kinds'
import { stock, stockDevice } from './stock'

export const devices = new Table<DeviceRow>('devices')

/** It speaks from now on; one that never did is as good as new. */
export const switchedOn = ({ battery = 88, signal = 22 }: Partial<DeviceRow> = {}) => ({
  silentFor: 4 * MINUTE,
  battery,
  signal,
})

let count = 0

export function addDevice(deviceType: DeviceTypeCode, details: Partial<DeviceRow> = {}) {
  const number = String(++count).padStart(3, '0')
  const serial = details.deviceSerialNo ?? `861234050000${number}`
  return devices.insert({
    _id: serial,
    deviceSerialNo: serial,
    IMEI: serial,
    deviceId: `FM-${number}`,
    deviceApiKey: `demo-key-${number}`,
    deviceType,
    version: 2,
    hardwareVersion: 4,
    sensors: sensorsOf[deviceType],
    dataFrequency: 600,
    broker: 'broker-1',
    ssl: 1,
    networkProvider: 'HOLOGRAM',
    simNumber: `8991000000000${number}`,
    status: details.customer ? 'CLAIMED' : 'CLAIMABLE',
    isBillable: true,
    billingApplicableFrom: details.customer ? ago(300 * DAY) : undefined,
    initialCreditsAttached: details.customer ? 0 : 300,
    generatedDatetime: ago((330 - count) * DAY),
    ...switchedOn(),
    ...details,
  })
}

/** Time of the device's last message. Devices speak on the full ten minutes. */
export function lastSync(device: DeviceRow | undefined): Date | undefined {
  if (device?.silentFor === undefined) return undefined
  const step = (device.dataFrequency ?? 600) * 1000
  return new Date(Math.floor((Date.now() - device.silentFor) / step) * step)
}

export const silences = { fresh: 4 * MINUTE, hours: 4 * HOUR, day: 30 * HOUR, days: 50 * HOUR }

/** Out of stock it goes to those that are in use. */
function sold(serial: string) {
  const device = stockDevice(serial)
  if (device) stock.remove(serial)
  return device && devices.insert(device)
}

/** Fifteen digits that start with 2 are a device fresh from its box, so that one can try as often as one likes. */
export const deviceOf = (serial: string) =>
  devices.get(serial) ??
  sold(serial) ??
  (/^2\d{14}$/.test(serial) ? addDevice('GSM_GATEWAY', { deviceSerialNo: serial }) : undefined)

/** In use or in stock. */
export const anyDevice = (serial: string) => devices.get(serial) ?? stockDevice(serial)

const ownedByNobody = {
  customer: undefined,
  billingApplicableFrom: undefined,
  pauseData: undefined,
  restartData: undefined,
}

/** One that waits to be claimed belongs to nobody. */
export const changeDevice = (serial: string, change: Partial<DeviceRow>) =>
  (devices.get(serial) ? devices : stock).update(serial, {
    ...change,
    ...(change.status === 'CLAIMABLE' && ownedByNobody),
  })

/** Its owner has gone. One that nobody may claim stays so. */
export const releaseDevice = ({ _id, status }: DeviceRow) =>
  devices.update(_id, { ...ownedByNobody, status: status === 'UNCLAIMABLE' ? status : 'CLAIMABLE' })

/** Every device there is, newest first: all in stock are older than those in use. */
export function* allDevices() {
  yield* devices.all().sort((a, b) => Number(b.generatedDatetime ?? 0) - Number(a.generatedDatetime ?? 0))
  yield* stock.all()
}

/** Devices on no plot: what one can try to attach. */
export const spareDevices = {
  ready: '100000000000001',
  readySoilUnit: '100000000000002',
  refused: '100000000000003',
  paused: '100000000000004',
  ofSomebodyElse: '100000000000005',
}
addDevice('GSM_GATEWAY', { deviceSerialNo: spareDevices.ready })
addDevice('GSM_NODE4', { deviceSerialNo: spareDevices.readySoilUnit })
addDevice('GSM_GATEWAY', {
  deviceSerialNo: spareDevices.refused,
  status: 'UNCLAIMABLE',
  revoked: true,
  silentFor: undefined,
})
addDevice('GSM_NODE1', {
  deviceSerialNo: spareDevices.paused,
  customer: 'customer-patil',
  pauseData: { pausedOn: ago(12 * DAY) },
})
addDevice('GSM_NODE1', { deviceSerialNo: spareDevices.ofSomebodyElse, customer: 'customer-chavan' })
