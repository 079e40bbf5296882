import type { DeviceRecord, DeviceTypeCode, SensorCode } from '@/backend/records'

type Serial = string
type ClaimStatus = DeviceRecord['status']

/** What devices of one hardware version can be, and what each of them can measure. */
export interface DeviceTypeDefinition {
  identifier: DeviceTypeCode
  version: DeviceRecord['hardwareVersion']
  sensors: SensorCode[]
}

export interface ListedDevice extends DeviceRecord {
  customerData?: { _id: string; name: string }
  plotData?: { plotId: string; plotName: string; farm: string }
}

export interface DetailedDevice extends DeviceRecord {
  customerData?: { _id: string; name: string }
  farmData?: { name: string }
  plotData?: { _id: string; name: string; latitude?: number; longnitude?: number; elevation?: number }
  activationData?: { createdOn: Date }
  lastSyncData?: { datetime: Date }
  networkData?: { value: number | string }
}

/** Lists without an entry narrow nothing. */
export interface DeviceFilter {
  devicesTypes?: DeviceTypeCode[]
  /** "true" are the active ones, "false" the revoked ones. */
  status?: ('true' | 'false')[]
  hardwareVersion?: number[]
}

export interface DeviceQuery extends DeviceFilter {
  /** Part of a customer's name or of an IMEI. */
  customerImeiFilter: string
  page: number
}

export interface BulkEdit {
  status: ClaimStatus | 'NO_CHANGE'
  /** Seconds. */
  dataFrequency: number | 'NO_CHANGE'
}

/** A file of devices that the server is to read. */
export interface DeviceSheet {
  awsResponse: { Location?: string }
  version?: 2
  uploadInfo: { uploadedOn: Date; uploadedBy?: string; fileName?: string }
}

export interface DeviceChange extends Pick<
  DeviceRecord,
  'deviceSerialNo' | 'deviceType' | 'sensors' | 'hardwareVersion'
> {
  broker?: string
  forceDataAuthTokenChange: boolean
  dataFrequency?: number
  isBrokerChanged: boolean
  status: ClaimStatus
  initialCreditsAttached: number
  ssl: DeviceRecord['ssl']
  networkProvider?: string
  simNumber?: string
  isBillableToggled?: boolean
  isBillable?: boolean
}

export interface DeviceAuditEntry {
  createdOn?: Date
  auditData: {
    _id?: string
    actor?: { name?: string }
    action?: { verb?: string; type?: string; perfomed?: { changeVector?: { id?: string } } }
    object?: { name?: string; oldValue?: unknown; newValue?: unknown }
  }
}

type Values = Record<string, unknown>

/** A change in full: one property, two states of a record, or all that was written. */
export interface DeviceChangeVector {
  type: string
  changeVector?: { type?: string; oldValue?: unknown; newValue?: unknown; entity?: Values }
}

export interface DailyConsumption {
  /** The day. */
  _id: string
  bytes?: number
  session_count?: number
}

type Nothing = null | undefined

export interface DeviceMethods {
  getDeviceList(query: DeviceQuery): ListedDevice[]
  getDeviceDetails(serial: Serial): DetailedDevice
  getDeviceType(): DeviceTypeDefinition[]
  getBrokerList(): { broker: string }[]
  getNetworkProviders(): { identifier: string; name: string }[]
  toggleDeviceBillable(serial: Serial, isBillable: boolean): unknown
  toggleDeviceStatus(serial: Serial, revoked: boolean, customerId?: string): unknown
  deviceBulkUpdate(serials: Serial[], change: BulkEdit): unknown
  deviceBulkUpload(sheet: DeviceSheet): unknown
  createNewDevice(
    serial: Serial,
    imei: string,
    type: DeviceTypeCode,
    sensors: SensorCode[],
    broker: string | undefined,
    zigbeeNode: Nothing,
    panNumber: Nothing,
    channel: Nothing,
    ieeeNumber: Nothing,
    version: number,
    isBillable: boolean | undefined,
    hardwareVersion: number,
    status: ClaimStatus,
    initialCredits: number | string,
    ssl: DeviceRecord['ssl'],
    networkProvider?: string,
    simNumber?: string,
  ): unknown
  /** FAILED: it is on this plot and can't become another kind of device there. */
  updateConfigOfDevice(change: DeviceChange): { status?: 'FAILED'; plot?: string } | Nothing
  getAuditHistoryForDevice(serial: Serial, page?: number): DeviceAuditEntry[]
  getAuditDetails(changeVectorId: string): DeviceChangeVector
  getDataConsumption(serial: Serial): DailyConsumption[]
}

/** Part of a serial number, types, states, how many at most, part of the owner's name. What is empty narrows nothing. */
export type OlderQuery = [
  serial: string,
  types: DeviceTypeCode[],
  states: ('true' | 'false')[],
  limit: number,
  customer: string,
]

interface Registry {
  DeviceRegistry: DeviceRecord & { _id: string }
  /** The owners. */
  customer: { _id: string; name: string }
}

export interface DeviceRegistryPublications {
  getDeviceListWithFilter(...query: OlderQuery): Registry
  getDeviceListForDistributorWithFilter(distributor: string, ...query: OlderQuery): Registry
}

declare module '@/backend/call' {
  interface RemoteMethods extends DeviceMethods {}
  interface Publications extends DeviceRegistryPublications {}
}
