import type { DeviceTypeCode } from '../../../src/backend/records'
import { DAY, ago } from '../clock'
import { Table } from '../table'
import { sensorsOf, type DeviceRow } from './devices'

const COUNT = 100_000

const kinds: Record<DeviceRow['hardwareVersion'], DeviceTypeCode[]> = {
  1: ['ZIGBEE_GATEWAY', 'ZIGBEE_NODE1', 'ZIGBEE_NODE2', 'ZIGBEE_NODE3'],
  2: ['GSM_GATEWAY', 'GSM_NODE1', 'GSM_NODE2'],
  3: ['GSM_GATEWAY', 'GSM_NODE1', 'GSM_NODE2', 'GSM_NODE3', 'GSM_NODE4'],
  4: ['GSM_GATEWAY', 'GSM_NODE1', 'GSM_NODE2', 'GSM_NODE3', 'GSM_NODE4', 'GSM_NODE5', 'GSM_POLYHOUSE'],
}

/** What each hardware version can be. */
export const deviceTypes = () =>
  Object.entries(kinds).flatMap(([version, types]) =>
    types.map((identifier) => {
      const sensors = sensorsOf[identifier]
      const deep = version === '4' && sensors.includes('SOIL_C') ? (['SOIL_D', 'SOIL_E'] as const) : []
      return { identifier, version: Number(version) as DeviceRow['hardwareVersion'], sensors: [...sensors, ...deep] }
    }),
  )
export const brokers = ['broker-1', 'broker-2', 'broker-test']
export const networkProviders = [
  { identifier: 'HOLOGRAM', name: 'Hologram' },
  { identifier: 'LOCAL_SIM', name: 'Local SIM card' },
  { identifier: 'CUSTOMER_SIM', name: 'SIM card of the customer' },
]

const INTERVALS = [3600, 1800, 900, 300]

function inStock(place: number): DeviceRow {
  const serial = `864${String(place * 7919 + 104_729).padStart(12, '0')}`
  const hardwareVersion = place < 55_000 ? 4 : place < 80_000 ? 3 : place < 94_000 ? 2 : 1
  const types = kinds[hardwareVersion]
  const deviceType = types[place % types.length]!
  const decommissioned = hardwareVersion === 1 && place % 3 === 0
  const revoked = decommissioned || place % 41 === 7
  return {
    _id: serial,
    deviceSerialNo: serial,
    IMEI: serial,
    deviceId: `FS-${place + 1}`,
    deviceApiKey: `demo-stock-${place + 1}`,
    deviceType,
    version: hardwareVersion > 2 ? 2 : 1,
    hardwareVersion,
    sensors: sensorsOf[deviceType],
    dataFrequency: INTERVALS[place % INTERVALS.length],
    broker: brokers[place % 2],
    ssl: place % 13 === 5 ? 2 : hardwareVersion > 2 ? 1 : 0,
    networkProvider: networkProviders[place % 2]!.identifier,
    status: revoked || place % 5 === 4 ? 'UNCLAIMABLE' : 'CLAIMABLE',
    isBillable: place % 3 > 0,
    initialCreditsAttached: place % 4 ? 300 : 0,
    generatedDatetime: ago(340 * DAY + (place / 40) * DAY),
    ...(revoked && { revoked, deactivatedOn: ago(((place % 300) + 2) * DAY) }),
    ...(decommissioned && { decommissioned }),
  }
}

/** Devices that nobody has bought yet, newest first. */
export const stock = new Table<DeviceRow>('stock', () => Array.from({ length: COUNT }, (_, place) => inStock(place)))

/** Spares the long table to those who look for something else. */
export const stockDevice = (serial: string) => (/^864/.test(serial) ? stock.get(serial) : undefined)
