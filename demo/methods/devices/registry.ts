/*
 * Lets staff search, create and change devices in the registry and read their history. A change
 * first checks the right, then finds the device through `known` and checks the values, and only
 * then writes the history entry and the device, in that order. Lists and details are put together
 * from the device, its owner and its plot at the time of asking. An upload ends in the same
 * `createNewDevice` as a single entry, only later and row by row.
 */
import type { BulkEdit, DeviceMethods, DetailedDevice, ListedDevice } from '../../../src/features/staff/devices/backend'
import type { DeviceRecord, DeviceTypeCode, Right, SensorCode } from '../../../src/backend/records'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import {
  DAY,
  addDevice,
  allDevices,
  anyDevice,
  audits,
  brokers,
  chance,
  changeDevice,
  dayNumber,
  dayStart,
  deviceFilter,
  deviceRecord,
  deviceTypes,
  difference,
  farms,
  lastSync,
  mayReadChange,
  networkProviders,
  newestFirst,
  noteChange,
  ownerOf,
  places,
  plots,
  take,
  type DeviceRow,
} from '../../world'
import { storedFile } from '../../uploads/store'
import type { Handlers } from '../handlers'
import { addFromSheet, missingColumns } from './fromSheet'

/**
 * Devices on a page, counted from page 0, so page 2 skips 18 matches.
 */
const PAGE = 9
/**
 * Seconds between two reports that a bulk edit may set, from 5 minutes to 1 hour.
 */
const INTERVALS = [300, 900, 1800, 3600]
/**
 * The types do not hold for what a client sends, so the status is compared with this list while
 * running; `satisfies` keeps the list itself in step with the records.
 */
const CLAIMS = ['UNCLAIMABLE', 'CLAIMABLE', 'CLAIMED'] satisfies DeviceRecord['status'][]
const MAY_KNOW: Right[] = ['VIEW_DEVICE_DATA', 'ADD_DEVICE_MGMT', 'UPDATE_DEVICE_MGMT']

/**
 * Adds the owner and the plot to the device record. A device without them lacks these fields,
 * rather than carrying empty ones.
 */
function listed(device: DeviceRow): ListedDevice {
  const owner = ownerOf(device)
  const plot = plots.get(device.plotId)
  return {
    ...deviceRecord(device),
    ...(owner && { customerData: { _id: owner._id, name: owner.name } }),
    ...(plot && {
      plotData: { plotId: plot._id, plotName: plot.name, farm: farms.get(plot.farmId)?.name ?? '' },
    }),
  }
}

/**
 * Returns a device or fails, so the methods below can use the result without testing it.
 */
function known(caller: Caller, serial: string) {
  return anyDevice(serial) ?? caller.fail(404, 'There is no device with this number.')
}

/**
 * Has to be called before the device is changed, as the callers take the old value from the
 * device. A device without an owner is noted under the customer 'none'.
 */
const noteSingle = (caller: Caller, device: DeviceRow, property: string, oldValue: unknown, newValue: unknown) =>
  noteChange(
    caller,
    'DEVICE_SINGLE_PROPERTY_CHANGE',
    {
      _id: device._id,
      customer: device.customer ?? 'none',
      single: { verb: `device_${property}_change`, oldValue, newValue },
    },
    { type: property, oldValue, newValue },
  )

/**
 * Returns only what is really to change. CLAIMABLE with an interval of NO_CHANGE gives just the
 * status, and NO_CHANGE twice gives an empty object, which `deviceBulkUpdate` tests for.
 */
function checkBulk(caller: Caller, { status, dataFrequency }: BulkEdit) {
  if (status !== 'NO_CHANGE' && !CLAIMS.includes(status)) caller.fail(400, 'This status is not known.')
  if (dataFrequency !== 'NO_CHANGE' && !INTERVALS.includes(dataFrequency))
    caller.fail(400, 'Devices do not report at this interval.')
  return {
    ...(status !== 'NO_CHANGE' && { status }),
    ...(dataFrequency !== 'NO_CHANGE' && { dataFrequency }),
  }
}

const creditsIn = (caller: Caller, value: unknown) => {
  // Empty input counts as 0 and '10' as 10. Text such as 'ten' becomes NaN, which fails the
  // comparison with 0, and Infinity fails the second test.
  const credits = Number(value || 0)
  return credits >= 0 && Number.isFinite(credits) ? credits : caller.fail(400, 'Please enter proper credits')
}

/**
 * Type and hardware version must occur together in the catalogue; each being known by itself is
 * not enough. Sensors named twice are kept once.
 */
const sensorsIn = (caller: Caller, type: DeviceTypeCode, version: number, sensors: SensorCode[]) =>
  deviceTypes().some(({ identifier, version: of }) => identifier === type && of === version)
    ? [...new Set(sensors)]
    : caller.fail(400, 'No device of this hardware version is of this type.')

export const deviceRegistry: Handlers<DeviceMethods> = {
  getDeviceList({ customerImeiFilter = '', page, ...filter }) {
    this.need('VIEW_DEVICE_DATA')
    // Compared with part of the IMEI or of the owner's name. Without text, the other filters alone
    // decide.
    const text = String(customerImeiFilter).trim().toLowerCase()
    const passes = deviceFilter(filter)
    const found = take(
      allDevices(),
      (device) =>
        passes(device) && (!text || device.IMEI.includes(text) || !!ownerOf(device)?.name.toLowerCase().includes(text)),
      countOf(page) * PAGE,
      PAGE,
    )
    return [...found].map(listed)
  },

  getDeviceDetails(serial) {
    this.need('VIEW_DEVICE_DATA', 'UPDATE_DEVICE_MGMT')
    const device = known(this, serial)
    // Only the owner is taken from `listed`, because the plot is described in another form below,
    // with its position and elevation.
    const { customerData } = listed(device)
    const plot = plots.get(device.plotId)
    const datetime = lastSync(device)
    const details: DetailedDevice = {
      ...deviceRecord(device),
      ...(customerData && { customerData }),
      ...(datetime && { lastSyncData: { datetime } }),
      ...(device.signal !== undefined && { networkData: { value: device.signal } }),
      ...(device.customer &&
        device.billingApplicableFrom && { activationData: { createdOn: device.billingApplicableFrom } }),
    }
    // Farm and plot are added together or not at all.
    if (!plot) return details
    const { _id, name, latitude, longnitude } = plot
    return {
      ...details,
      farmData: { name: farms.get(plot.farmId)?.name ?? '' },
      plotData: { _id, name, latitude, longnitude, elevation: places[plot.place].elevation },
    }
  },

  getDeviceType() {
    // Distributors are let through by their role, without holding one of the rights that the other
    // callers need.
    if (this.user?.user_role !== 'DISTRIBUTOR') this.need(...MAY_KNOW)
    return deviceTypes()
  },
  getBrokerList() {
    this.need(...MAY_KNOW)
    return brokers.map((broker) => ({ broker }))
  },
  getNetworkProviders() {
    this.need(...MAY_KNOW)
    return networkProviders
  },

  toggleDeviceBillable(serial, isBillable) {
    this.need('DELETE_DEVICE_MGMT')
    const device = known(this, serial)
    if (device.decommissioned) this.fail(409, 'This device is retired.')
    const text = (on?: boolean) => (on ? 'Billable' : 'Not Billable')
    // Noted before the change, while the device still has its old value.
    noteSingle(this, device, 'billable', text(device.isBillable), text(isBillable))
    changeDevice(serial, { isBillable: isBillable === true })
  },

  toggleDeviceStatus(serial, revoked) {
    this.need('DELETE_DEVICE_MGMT')
    const device = known(this, serial)
    if (device.decommissioned) this.fail(409, 'This device is retired.')
    const text = (off?: boolean) => (off ? 'Inactive' : 'Active')
    noteSingle(this, device, 'status', text(device.revoked), text(revoked))
    // The date of deactivation follows the flag: it is set when the device is revoked and cleared
    // when it comes back.
    changeDevice(serial, { revoked: revoked === true, deactivatedOn: revoked ? new Date() : undefined })
  },

  deviceBulkUpdate(serials, edit) {
    this.need('UPDATE_DEVICE_MGMT')
    const change = checkBulk(this, edit)
    // Every serial is looked up before any device is changed, so one unknown number leaves the
    // others as they were. A serial sent twice is handled once.
    const devices = [...new Set(serials)].map((serial) => known(this, serial))
    if (!devices.length) this.fail(400, 'Select some devices to bulk edit!')
    // Others could claim a CLAIMABLE device while it still stands on somebody's plot, so one such
    // device stops the whole edit.
    const attached = change.status === 'CLAIMABLE' && devices.find(({ plotId }) => plotId)
    if (attached) this.fail(409, `${attached._id} is on a plot. Detach it before others can claim it.`)
    const chosen = devices.map(({ _id }) => _id)
    // An edit that changes nothing leaves no entry in the history. The entry holds the list of all
    // chosen serials, which `getAuditHistoryForDevice` has to allow for.
    if (Object.keys(change).length) noteChange(this, 'BULK_EDIT_DEVICE', { _id: chosen }, { entity: change })
    for (const serial of chosen) changeDevice(serial, change)
  },

  deviceBulkUpload({ awsResponse, uploadInfo }) {
    const { emails, username } = this.need('ADD_DEVICE_MGMT')
    const bytes = storedFile(awsResponse?.Location ?? '')
    if (!bytes?.length || !uploadInfo?.fileName) return this.fail(400, 'File upload url not found.')
    // Checked at once, so that the uploader hears of a wrong workbook in the answer and not only
    // in the later mail.
    const missing = missingColumns(bytes)
    if (missing.length) this.fail(400, `The workbook has no column "${missing.join('", "')}".`)
    // The file is read later, and a mail tells what became of it.
    setTimeout(() => {
      const tell = (text: string) => console.log(`Mail to ${emails?.[0]?.address ?? username}: ${text}`)
      try {
        // The arrow functions keep `this`, so the rows are created with the rights of the
        // uploader. Refused rows are reported in the returned text; the catch below is for a file
        // that cannot be read as a whole. The timer is released with `unref`, so it does not keep
        // the process running.
        tell(addFromSheet(this, bytes, deviceRegistry.createNewDevice))
      } catch {
        tell(`${uploadInfo.fileName} is no spreadsheet of devices.`)
      }
    }, 1000).unref()
  },

  createNewDevice(serial, imei, type, sensors, broker, _node, _pan, _channel, _ieee, version, billable, ...rest) {
    this.need('ADD_DEVICE_MGMT')
    // The last parameters are unpacked here by position, so their order must match that of the
    // callers, including the rows read from a sheet.
    const [hardwareVersion, status, credits, ssl = 0, networkProvider, simNumber] = rest
    const number = String(imei ?? '').trim()
    // Serial and IMEI must be the same, 5 to 40 letters, digits, underscores or hyphens. The
    // serial is compared with the trimmed IMEI, so a serial with spaces around it is refused.
    if (!/^[\w-]{5,40}$/.test(number) || serial !== number) this.fail(400, 'Please enter the IMEI number')
    if (anyDevice(number)) this.fail(409, 'There is a device with this IMEI already.')
    if (!CLAIMS.includes(status)) this.fail(400, 'This status is not known.')
    // Checks and values are gathered together: a broker, type or number of credits that is refused
    // stops the method before anything is noted or added. SSL is switched on only for callers with
    // MANAGE_SSL; for others it becomes 0 without an error.
    const details = {
      deviceSerialNo: number,
      sensors: sensorsIn(this, type, hardwareVersion, sensors),
      broker: brokers.find((name) => name === broker) ?? this.fail(400, 'This broker is not known.'),
      version: version === 1 ? (1 as const) : (2 as const),
      isBillable: billable === true,
      hardwareVersion: hardwareVersion as DeviceRecord['hardwareVersion'],
      status,
      initialCreditsAttached: creditsIn(this, credits),
      ssl: this.may('MANAGE_SSL') && ssl === 1 ? (1 as const) : (0 as const),
      networkProvider: networkProvider ?? 'HOLOGRAM',
      simNumber: simNumber ?? '',
      dataFrequency: 3600,
    }
    noteChange(this, 'CREATE_NEW_DEVICE', { _id: number, customer: 'none' }, { entity: { IMEI: number, ...details } })
    // A new device has not reported yet, so its readings are set to undefined instead of being
    // given a value.
    addDevice(type, {
      ...details,
      generatedDatetime: new Date(),
      silentFor: undefined,
      battery: undefined,
      signal: undefined,
    })
  },

  updateConfigOfDevice(change) {
    this.need('UPDATE_DEVICE_MGMT')
    const device = known(this, change.deviceSerialNo)
    // On a plot, neither release nor a change of type is possible. The caller gets an answer with
    // the name of the plot instead of an error, and nothing has been written by then.
    if (device.plotId && (change.status === 'CLAIMABLE' || change.deviceType !== device.deviceType))
      return { status: 'FAILED', plot: plots.get(device.plotId)?.name }
    if (!CLAIMS.includes(change.status)) this.fail(400, 'This status is not known.')
    const isSame = change.deviceType === device.deviceType
    // Sensors are checked against the catalogue only if the type changes. An interval of 0 or none
    // keeps the old one, and SSL stays as it is without the right to change it. The tests with
    // `in` tell a field that was not sent, which is left alone, from one sent empty, which is
    // written.
    const edit: Partial<DeviceRow> = {
      broker: change.broker,
      deviceType: change.deviceType,
      sensors: isSame
        ? [...new Set(change.sensors)]
        : sensorsIn(this, change.deviceType, device.hardwareVersion, change.sensors),
      dataFrequency: change.dataFrequency || device.dataFrequency,
      status: change.status,
      initialCreditsAttached: creditsIn(this, change.initialCreditsAttached),
      ssl: this.may('MANAGE_SSL') && [0, 1, 2].includes(Number(change.ssl)) ? change.ssl : device.ssl,
      ...('networkProvider' in change && { networkProvider: change.networkProvider }),
      ...('simNumber' in change && { simNumber: change.simNumber }),
      ...('isBillable' in change && { isBillable: change.isBillable === true }),
    }
    // The difference is taken against the stored device, so this must come before `changeDevice`.
    noteChange(
      this,
      'DEVICE_UPDATE',
      { _id: device._id, customer: device.customer ?? 'none' },
      difference<Partial<DeviceRow>>(device, edit),
    )
    changeDevice(device._id, edit)
  },

  getAuditHistoryForDevice(serial) {
    this.need('VIEW_DEVICE_DATA')
    // The id is one serial for a single change and a list for a bulk edit. Wrapping and flattening
    // makes a list of both: 'a' and ['a', 'b'] each contain 'a'.
    const changes = audits.find(({ auditData: { object } }) => [object.id].flat().includes(serial))
    return newestFirst(changes, ({ createdOn }) => createdOn).map(({ _id, createdOn, auditData }) => ({
      createdOn,
      auditData: { _id, ...auditData },
    }))
  },

  getAuditDetails(id) {
    const audit = audits.get(id)
    // An entry that the caller may not read gets the same answer as one that does not exist.
    return audit && mayReadChange(this, audit)
      ? (audit.details as ReturnType<DeviceMethods['getAuditDetails']>)
      : this.fail(404, 'This entry is not known.')
  },

  getDataConsumption(serial) {
    this.need('VIEW_DEVICE_DATA')
    const device = known(this, serial)
    // A device that has never reported has no consumption to show.
    if (!lastSync(device)) return []
    const today = dayNumber(Date.now())
    // The last three digits of the serial feed `chance`, together with the day, so the figures
    // differ between devices: a serial ending in 002 gives 2.
    const own = Number(serial.slice(-3))
    return Array.from({ length: 30 }, (_, index) => {
      // Runs from 29 days ago at index 0 up to today at index 29.
      const day = today - 29 + index
      // An interval of 3600 seconds makes 86,400 / 3600 = 24 sessions a day, from which a varying
      // part of 12 is taken off.
      const sessions = Math.round(86_400 / (device.dataFrequency ?? 600) - 12 * chance(own, day))
      // One day it had to send all that it had kept.
      const kilobytes = index === 19 ? 1280 : sessions * (3 + chance(own + 1, day))
      // The date is read at noon, because `toISOString` gives the UTC date, and the start of a day
      // can still belong to the day before there. The day at index 19 comes to 1280 × 1024 =
      // 1,310,720 bytes.
      return {
        _id: new Date(dayStart(day).getTime() + DAY / 2).toISOString().slice(0, 10),
        bytes: Math.round(kilobytes * 1024),
        session_count: sessions,
      }
    })
  },
}
