/*
 * Lets a customer pause and restart the subscription of single devices. Each handler first makes
 * sure that the user has the right and the customer the entitlement, and then looks among that
 * customer's devices alone. A pause may end the season of the plot, takes the device off it and
 * marks it as paused; a restart removes that mark and notes the day, but puts the device on no
 * plot.
 */
import type {
  DeviceSubscriptionRecord,
  SubscriptionMethods,
} from '../../../src/features/growers/billing/subscriptions/backend'
import { isLocked } from '../../../src/features/growers/billing/subscriptions/restartLock'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import {
  cropLeftBy,
  customerOfDevice,
  dayNumber,
  detachDevice,
  devices,
  plots,
  usDateText,
  world,
  type DeviceRow,
} from '../../world'
import type { Handlers } from '../handlers'
import { harvestWithDevice } from '../shared/seasonNotes'

const PAGE = 10

/**
 * Fields without a value are left out, not sent as undefined. A device on no plot has no plotData,
 * and crop details appear only where cropLeftBy finds a cycle.
 */
function record(device: DeviceRow): DeviceSubscriptionRecord {
  const { _id, deviceSerialNo, deviceType, pauseData, restartData } = device
  const plot = plots.get(device.plotId)
  const cycle = cropLeftBy(device)
  return {
    _id,
    deviceSerialNo,
    deviceType,
    ...(pauseData && { pauseData }),
    ...(restartData && { restartData }),
    ...(plot && {
      plotData: {
        name: plot.name,
        ...(cycle && { crop: { cropName: cycle.crop.cropName } }),
        ...(cycle?.transplantedOn && { transplantationDate: cycle.transplantedOn }),
      },
    }),
  }
}

/** The user's customer must have bought it, too. */
function subscriber(caller: Caller, right: 'VIEW_PAUSE_SUBSCRIPTION' | 'MANAGE_PAUSE_SUBSCRIPTION') {
  const user = caller.need(right)
  const customer = world.customers.get(user.customer)
  if (!customer?.entitlements?.includes('ENABLE_PAUSE_SUBSCRIPTION')) caller.fail(403, 'You cannot pause devices')
  // The check above has thrown if there is no customer, which is why the assertion holds.
  return customer!._id
}

const devicesOf = (customer: string) => devices.find((device) => customerOfDevice(device) === customer)

function ownDevice(caller: Caller, serial: string): DeviceRow {
  const customer = subscriber(caller, 'MANAGE_PAUSE_SUBSCRIPTION')
  const device = devices.get(serial)
  // An unknown serial and a device of somebody else get the same answer, so the caller does not
  // learn which serials exist.
  return device && customerOfDevice(device) === customer ? device : caller.fail(404, 'This device is not yours')
}

/** What only this device watched over was harvested between its planting and today: that ends its season. */
function endWith(caller: Caller, device: DeviceRow, harvestDate: Date | undefined) {
  const cycle = cropLeftBy(device)
  // Where the device leaves no crop behind, no harvest day is needed and whatever was sent is
  // ignored.
  if (!cycle) return
  const today = dayNumber(Date.now())
  // Without a planting date only today counts, and a planting date in the future is pulled back to
  // today, so the range is never empty.
  const planted = Math.min(today, cycle.transplantedOn ? dayNumber(cycle.transplantedOn) : today)
  // NaN makes both comparisons below false, so a missing date is refused like a wrong one. With
  // planting on day 100 and today as day 200, days 99 to 201 pass.
  const day = harvestDate instanceof Date ? dayNumber(harvestDate) : NaN
  // A day begins earlier or later for somebody who is elsewhere.
  if (!(day >= planted - 1 && day <= today + 1)) caller.fail(400, 'Choose the day of the harvest')
  harvestWithDevice(caller, cycle, harvestDate!)
}

export const subscriptions: Handlers<SubscriptionMethods> = {
  getAllDevicesOfCustomer(page) {
    const customer = subscriber(this, 'VIEW_PAUSE_SUBSCRIPTION')
    const first = PAGE * countOf(page)
    return devicesOf(customer)
      .slice(first, first + PAGE)
      .map(record)
  },

  getDeviceDetailsForSubscriptionChange(serial) {
    const customer = subscriber(this, 'MANAGE_PAUSE_SUBSCRIPTION')
    const device = devices.get(serial)
    // Unlike ownDevice, this answers undefined for a device that is unknown or not the customer's,
    // instead of failing.
    return device && customerOfDevice(device) === customer ? record(device) : undefined
  },

  pauseDeviceSubscription(serial, { reason, harvestDate }) {
    const device = ownDevice(this, serial)
    if (device.pauseData) this.fail(409, 'This device is paused already')
    if (isLocked(device)) this.fail(409, 'This device was restarted lately and cannot be paused yet')
    if (!String(reason ?? '').trim()) this.fail(400, 'Say why the device is paused')
    // The owner is read while the device is still on its plot, and is written to the device below
    // together with the pause.
    const customer = customerOfDevice(device)
    // Must come before the device is detached: it looks for the crop the device would leave, and a
    // wrong harvest day throws here while the device is still in place.
    endWith(this, device, harvestDate)
    detachDevice(serial)
    // The server's own time counts; a pausedOn from the client is not used.
    devices.update(serial, { customer, pauseData: { pausedOn: new Date() } })
  },

  restartDeviceSubscription(serial) {
    const device = ownDevice(this, serial)
    if (!device.pauseData) this.fail(409, 'This device runs already')
    // Clearing pauseData is what makes the device count as running again, here and in
    // pauseDeviceSubscription.
    devices.update(serial, { pauseData: undefined, restartData: { restartedOn: usDateText(Date.now()) } })
  },
}
