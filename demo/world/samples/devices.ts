/*
 * Adds two more devices for one customer, sets the warranty of a device that is already
 * registered, and fills the audit log of that same device. The log entries come from a table of
 * single-property changes and from separate calls at the end; both go through one function that
 * picks the actor and the time and inserts the record. It all runs on import, so the logged device
 * and the two acting users must exist by then.
 */
import { randomUUID } from 'node:crypto'
import type { SensorCode } from '../../../src/backend/records'
import { DAY, HOUR, ago } from '../clock'
import { addDevice, devices } from '../devices/devices'
import { audits, type Change, type ChangeType } from '../people/audits'
import { userByMobile } from '../people/users'

/** A second one on a plot, and one that is worn out. */
addDevice('GSM_NODE4', {
  deviceSerialNo: '861234050009002',
  customer: 'customer-krishna',
  plotId: 'plot-krishna-1',
  battery: 71,
})
// Silent for 70 days and deactivated 64 days ago, so it had been quiet for six days when it was
// taken out of use. It names no plot.
addDevice('GSM_GATEWAY', {
  deviceSerialNo: '861234050009003',
  customer: 'customer-krishna',
  hardwareVersion: 2,
  version: 1,
  revoked: true,
  decommissioned: true,
  isBillable: false,
  silentFor: 70 * DAY,
  battery: 0,
  deactivatedOn: ago(64 * DAY),
})

/** Its whole life stands in its log. */
const serial = '861234050009062'
devices.update(serial, { warranty: { date: ago(120 * DAY) } })

type Deed = [verb: string, hoursAgo: number, oldValue?: unknown, newValue?: unknown]
/**
 * Old and new values are typed unknown, so nothing checks them here; satisfies makes the compiler
 * check the codes of the last array all the same.
 */
const single: Deed[] = [
  ['device_shared_change', 30, 'Not shared', 'Shared'],
  ['device_tags_change', 31, 'vineyard', 'vineyard, export'],
  ['device_frequency_change', 52, 900, 600],
  ['device_broker_change', 53, 'broker-test', 'broker-1'],
  ['device_ssl_change', 54, 0, 1],
  ['device_sim_change', 200, '8991000000000017', '8991000000000062'],
  ['device_network_provider_change', 201, 'LOCAL_SIM', 'HOLOGRAM'],
  ['device_billable_change', 400, 'Not Billable', 'Billable'],
  ['device_inital_credits_change', 401, 0, 300],
  ['device_claim_status_change', 402, 'UNCLAIMABLE', 'CLAIMABLE'],
  ['device_status_change', 403, 'Inactive', 'Active'],
  ['device_firmware_change', 900, '4.1.0', '4.2.2'],
  ['device_hardware_change', 901, 3, 4],
  ['device_vendor_change', 902, 'Workshop', 'Pune works'],
  ['device_batch_change', 903, '2022-07', '2022-09'],
  ['device_stage_change', 904, 'Testing', 'Ready'],
  ['device_type_change', 905, 'GSM_NODE1', 'GSM_GATEWAY'],
  ['device_sensors_change', 906, ['TC', 'HUM'], ['TC', 'HUM', 'LW'] satisfies SensorCode[]],
]

function write(
  verb: string,
  hoursAgo: number,
  type: ChangeType,
  changeVector: Change,
  object: { name?: string; oldValue?: unknown; newValue?: unknown } = {},
) {
  // Made ahead of the insert because the same id goes into the record and into the change vector
  // of its action.
  const _id = randomUUID()
  // The age also picks the actor: 31 hours is odd and gives the number ending in 33, 30 is even
  // and gives the one ending in 99. Moving an entry by one hour changes who did it.
  const { _id: id, profile } = userByMobile(hoursAgo % 2 ? '9000000033' : '9000000099')!
  audits.insert({
    _id,
    createdOn: ago(hoursAgo * HOUR),
    customer: 'customer-patil',
    internal: true,
    auditData: {
      actor: { id, name: profile?.name },
      action: { verb, type: 'device', perfomed: { changeVector: { id: _id } } },
      object: { id: serial, ...object },
    },
    details: { type, changeVector },
  })
}

// The pattern cuts both ends off the verb, so device_network_provider_change gives the type
// network_provider. The two values go into the details and into the audit object alike.
for (const [verb, hoursAgo, oldValue, newValue] of single) {
  const change = { type: verb.replace(/^device_|_change$/g, ''), oldValue, newValue }
  write(verb, hoursAgo, 'DEVICE_SINGLE_PROPERTY_CHANGE', change, { oldValue, newValue })
}
// Both sides are snapshots of the same four fields, of which only sensors and isBillable differ.
// No object is passed, so the audit object holds just the serial.
write('device_update', 29, 'DEVICE_UPDATE', {
  oldValue: { sensors: ['TC', 'HUM'], isBillable: false, broker: 'broker-1', initialCreditsAttached: 300 },
  newValue: { sensors: ['TC', 'HUM', 'LW'], isBillable: true, broker: 'broker-1', initialCreditsAttached: 300 },
})
write('device_update', 55, 'BULK_EDIT_DEVICE', { entity: { status: 'CLAIMABLE', dataFrequency: 600 } })
const plot = { name: 'Thompson by the old well' }
write('device_attach', 300, 'DEVICE_DETACH', { entity: plot }, plot)
write('detached', 350, 'DEVICE_DETACH', { entity: { name: 'Sonaka terrace' } }, { name: 'Sonaka terrace' })
write('added', 907, 'CREATE_NEW_DEVICE_BY_BULK_UPLOAD_V2', {
  entity: {
    IMEI: serial,
    deviceType: 'GSM_NODE1',
    isBillable: false,
    uploadInfo: { fileName: 'devices-september.xlsx' },
  },
})
