import type { DeviceRecord } from '@/backend/records'

/** What outside programs show to the customers' API. */
export interface ApiTokenRecord {
  token: string
  createdOn: Date
  /** Calls that it allows. */
  limit: number
}

interface Operation {
  methodType: string
  path: string
}

export interface ApiUsageReport {
  /** What the API offers. */
  apiServerResponse?: (Operation & { summary?: string })[]
  /** Calls of each operation. */
  routeWiseHitData?: (Operation & { count: number })[]
  /** All calls. */
  apiHitData?: { count: number }
}

export interface WebhookRecord {
  endpoint: string
  updatedOn?: Date
}

export interface DeveloperMethods {
  getActiveApiTokenForCustomer(): ApiTokenRecord | undefined
  generateTokenForCustomer(): ApiTokenRecord
  regenerateTokenForCustomer(): ApiTokenRecord
  revokeTokenForCustomer(): unknown
  getAPISpecAndHitCount(): ApiUsageReport
  getCustomerWebhook(): WebhookRecord | undefined
  /** Calls that the customer's server took or refused. */
  getCustomerWebhookTriggers(): { success?: number; fail?: number }
  saveUpdateWebhookForCustomer(endpoint: string): unknown
  deleteCustomerWebhook(): unknown
  getAllDeviceForCustomer(): DeviceRecord[]
}

interface DeviceSelector {
  deviceId: string
  deviceSerialNo: string
  version: number
}

export interface TelemetryRecord {
  _id: string
  datetime: Date
  [field: string]: unknown
}

export interface DeveloperPublications {
  /** The latest messages of a device, as many as asked for. */
  deviceData(device: DeviceSelector, limit: number): { DeviceTelemetry: TelemetryRecord }
  /** Ready once the backend takes authorizations; it brings no documents. */
  authorizedOAuth(): { authorizedOAuth: { _id: string } }
}

declare module '@/backend/call' {
  interface RemoteMethods extends DeveloperMethods {}
  interface Publications extends DeveloperPublications {}
}
