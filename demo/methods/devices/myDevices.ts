/*
 * Shows growers the devices of their plots and those still spare, and lets a warranty be added,
 * moved or removed. The lists start from the plots that the caller sees or from the customer's
 * unattached devices, are cut into pages, and are then filled in with crop and state. Work on a
 * single device goes through `ownDevice`, which decides whether the caller may touch it. The three
 * warranty methods share `changeWarranty`, where the writing and the history entry happen.
 */
import type { MyDeviceListEntry, MyDeviceMethods } from '../../../src/features/growers/my-devices/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import {
  crops,
  dayNumber,
  type DeviceRow,
  devices,
  devicesOf,
  farms,
  lastSync,
  noteChange,
  ownPlots,
  type PlotRow,
  plots,
  stageAt,
  stageKey,
  totalGDD,
  usesV2,
} from '../../world'
import type { Handlers } from '../handlers'

const PAGE = 10
const pageOf = <T>(list: T[], page: unknown) => {
  const first = countOf(page) * PAGE
  return list.slice(first, first + PAGE)
}

/**
 * Fields without a reading are left out altogether. The tests are against undefined, because a
 * battery or signal of 0 is a reading and has to be shown.
 */
function stateOf(device: DeviceRow) {
  const datetime = lastSync(device)
  const { battery, signal } = device
  return {
    ...(datetime && { lastSensorData: { datetime } }),
    ...(battery !== undefined && { batteryData: { value: battery, battery } }),
    ...(signal !== undefined && { networkData: { value: signal } }),
  }
}

/**
 * Names the fields that may go out, instead of removing some, so that the device's key and other
 * inner fields stay behind.
 */
const briefly = ({ deviceSerialNo, deviceType, IMEI, pauseData }: DeviceRow) => ({
  deviceSerialNo,
  deviceType,
  IMEI,
  ...(pauseData && { pauseData }),
})

function cropOn(caller: Caller, plot: PlotRow): MyDeviceListEntry['crop'] {
  const cycle = crops.get(plot.activeCropId)
  if (!cycle) return undefined
  const { cropIdentifier, cropName } = cycle.crop
  const stage = stageAt(cycle, totalGDD(cycle))?.stageName
  // Users of V2 get the key of the stage and the others its name; without a stage both get
  // undefined.
  return { cropIdentifier, cropName, currentStage: stage && usesV2(caller.signedIn()) ? stageKey(stage) : stage }
}

/** Devices of the customer in context that are on no plot. */
const spare = ({ customer }: { customer?: string }) =>
  devices.find((device) => !!customer && device.customer === customer && !device.plotId)

/** One of the customer's devices, on a plot that the caller sees or on none. */
function ownDevice(caller: Caller, serial: string) {
  const user = caller.need('VIEW_MY_DEVICES')
  const device = devices.get(serial)
  // On a plot, seeing that plot is enough. Off a plot, the caller needs MANAGE_MY_DEVICES and the
  // same customer, and a device without a customer is nobody's.
  const isOwn = device?.plotId
    ? ownPlots(user).some(({ _id }) => _id === device.plotId)
    : caller.may('MANAGE_MY_DEVICES') && !!device?.customer && device.customer === user.customer
  // Unknown serials and those of others get the same answer, so it does not tell whether a device
  // exists.
  return isOwn ? device! : caller.fail(404, 'my_devices_not_yours')
}

function changeWarranty(caller: Caller, serial: string, from: Date | undefined, isThere: boolean) {
  caller.need('MANAGE_EXTENDED_WARRANTY')
  const device = ownDevice(caller, serial)
  // `isThere` says what the caller believes. Adding where a warranty exists, or editing where none
  // does, means that the page was out of date.
  if (!!device.warranty !== isThere) caller.fail(409, 'my_devices_warranty_changed')
  // Whole days are compared, so a later hour of today is still accepted.
  if (from && !(from instanceof Date && dayNumber(from) <= dayNumber(Date.now())))
    caller.fail(400, 'my_devices_warranty_date')
  // Read before the update, because the history entry needs the former date and also tells an edit
  // from an addition by it.
  const before = device.warranty?.date
  devices.update(device._id, { warranty: from && { date: from } })
  const about = { _id: serial, name: serial, customer: device.customer }
  if (!from) noteChange(caller, 'REMOVE_EXTENDED_WARRANTY', about, { from: before })
  else if (before) noteChange(caller, 'EDIT_EXTENDED_WARRANTY', about, { from: before, to: from })
  else noteChange(caller, 'ADD_EXTENDED_WARRANTY', about, { entity: from })
}

export const myDevices: Handlers<MyDeviceMethods> = {
  getMyDevicesWithPlotList(page) {
    const user = this.need('VIEW_MY_DEVICES')
    // One entry per device and not per plot: a plot with two devices takes two of the ten places
    // on a page.
    const found = ownPlots(user).flatMap((plot) => devicesOf(plot._id).map((device) => ({ plot, device })))
    return pageOf(found, page).map(({ plot, device }) => {
      const crop = cropOn(this, plot)
      return {
        _id: plot._id,
        name: plot.name,
        farmName: farms.get(plot.farmId)?.name,
        device: briefly(device),
        ...(crop && { crop }),
        ...stateOf(device),
      }
    })
  },

  getMyDevicesWithoutPlotList(listed, page) {
    const known = new Set(listed)
    // Devices the caller has already listed are taken out before the page is cut, so the page
    // counts only the remaining ones.
    const found = spare(this.need('MANAGE_MY_DEVICES')).filter(({ deviceSerialNo }) => !known.has(deviceSerialNo))
    return pageOf(found, page).map((device) => ({ device: briefly(device) }))
  },

  getMyDeviceDetails(serial) {
    const device = ownDevice(this, serial)
    const { billingApplicableFrom, sensors, warranty, plotId } = device
    return {
      ...briefly(device),
      sensors,
      ...(billingApplicableFrom && { billingApplicableFrom }),
      ...(warranty && { warranty }),
      ...(plotId && { plotData: { name: plots.get(plotId)?.name } }),
      ...stateOf(device),
    }
  },

  enableExtendedWarrantyForDevice(serial, from) {
    // A date left out has to be refused here, because `changeWarranty` takes an absent date as a
    // removal.
    changeWarranty(this, serial, from ?? this.fail(400, 'my_devices_warranty_date'), false)
  },
  editExtendedWarrantyForDevice(serial, from) {
    changeWarranty(this, serial, from ?? this.fail(400, 'my_devices_warranty_date'), true)
  },
  removeExtendedWarrantyForDevice(serial) {
    changeWarranty(this, serial, undefined, true)
  },
}
