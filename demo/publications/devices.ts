/*
 * Lists devices for staff, or for a distributor only those of its own customers, along with the
 * names of the owners. Both publications check the caller when the subscription is set up and then
 * hand `registry` a test that each device must pass on top of the filters.
 */
import type { DeviceRegistryPublications, OlderQuery } from '../../src/features/staff/devices/backend'
import { countOf } from '../protocol/countOf'
import type { Feeds } from '../protocol/publication'
import { allDevices, customers, deviceFilter, deviceRecord, devices as inUse, ownerOf, stock, take } from '../world'
import type { DeviceRow } from '../world'

/**
 * A higher limit is cut to this: 3000 gives 1000 devices.
 */
const MOST = 1000

/** Devices newest first, and the names of their owners. */
function registry([serial, devicesTypes, status, limit, owner]: OlderQuery, isOpen: (device: DeviceRow) => boolean) {
  const passes = deviceFilter({ devicesTypes, status })
  // Both texts are lowered once here, so 'AB1' finds 'ab12'. Missing ones become empty and then
  // filter nothing; with an owner's name given, devices without an owner drop out.
  const [number, name] = [serial, owner].map((text) => String(text ?? '').toLowerCase()) as [string, string]
  const shown = () => [
    ...take(
      allDevices(),
      (device) =>
        passes(device) &&
        isOpen(device) &&
        device.deviceSerialNo.toLowerCase().includes(number) &&
        (!name || !!ownerOf(device)?.name.toLowerCase().includes(name)),
      0,
      Math.min(MOST, countOf(limit)),
    ),
  ]
  // Built from the devices shown, so an owner appears once however many devices it has.
  const owners = () =>
    [...new Set(shown().map((device) => ownerOf(device)))].flatMap((one) =>
      one ? [{ _id: one._id, name: one.name }] : [],
    )
  return [
    {
      collection: 'DeviceRegistry' as const,
      tables: [inUse, stock],
      documents: () => shown().map((device) => ({ _id: device._id, ...deviceRecord(device) })),
    },
    { collection: 'customer' as const, tables: [inUse, customers], documents: owners },
  ]
}

export const devices: Feeds<DeviceRegistryPublications> = {
  getDeviceListWithFilter(...query) {
    this.need('VIEW_DEVICE_DATA')
    return registry(query, () => true)
  },
  /** Whatever distributor is asked for: it is the caller's own. */
  getDeviceListForDistributorWithFilter(_distributor, ...query) {
    const { user_role, distributor } = this.signedIn()
    // The distributor must be set: otherwise undefined would equal undefined below, and devices
    // without an owner would pass.
    if (user_role !== 'DISTRIBUTOR' || !distributor) return this.fail(403, 'not allowed')
    return registry(query, (device) => ownerOf(device)?.distributor === distributor)
  },
}
