/*
 * Fills the stock with devices worked out from their place in the list alone, so that a place
 * gives the same serial number, type and state each time. Only the dates move with the clock. A
 * device that is sold leaves this table for the one of devices in use.
 */
import { DAY, ago } from '../clock'
import { Table } from '../table'
import { sensorsOf, typesOfHardware, type DeviceRow } from './kinds'

const COUNT = 100_000

export const brokers = ['broker-1', 'broker-2', 'broker-test']
export const networkProviders = [
  { identifier: 'HOLOGRAM', name: 'Hologram' },
  { identifier: 'LOCAL_SIM', name: 'Local SIM card' },
  { identifier: 'CUSTOMER_SIM', name: 'SIM card of the customer' },
]

/**
 * In seconds.
 */
const INTERVALS = [3600, 1800, 900, 300]

function inStock(place: number): DeviceRow {
  // Place 1 gives 864000000112648. No two places share a number, and stockDevice relies on the
  // prefix.
  const serial = `864${String(place * 7919 + 104_729).padStart(12, '0')}`
  // Newer hardware comes first: place 54,999 has version 4, place 55,000 version 3.
  const hardwareVersion = place < 55_000 ? 4 : place < 80_000 ? 3 : place < 94_000 ? 2 : 1
  const types = typesOfHardware[hardwareVersion]
  const deviceType = types[place % types.length]!
  const decommissioned = hardwareVersion === 1 && place % 3 === 0
  // Whatever is decommissioned is revoked too, and so UNCLAIMABLE below.
  const revoked = decommissioned || place % 41 === 7
  // Forty devices share a day: place 4000 is 440 days old. Starting at 340 days keeps
  // deactivatedOn, at most 301 days back, after generatedDatetime.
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
