import type { DeviceRecord } from '@/backend/records'

export interface DeviceSubscriptionRecord extends Pick<
  DeviceRecord,
  'deviceSerialNo' | 'deviceType' | 'pauseData' | 'restartData'
> {
  _id: string
  /** Where the device stands. `crop` is there if its season ends with the device. */
  plotData?: { name?: string; crop?: { cropName?: string }; transplantationDate?: Date }
}

export interface SubscriptionMethods {
  /** The customer's devices, ten on a page. */
  getAllDevicesOfCustomer(page: number): DeviceSubscriptionRecord[]
  getDeviceDetailsForSubscriptionChange(serial: string): DeviceSubscriptionRecord | undefined
  pauseDeviceSubscription(serial: string, details: { reason: string; harvestDate?: Date; pausedOn: Date }): void
  restartDeviceSubscription(serial: string, restartedOn: Date): void
}

declare module '@/backend/call' {
  interface RemoteMethods extends SubscriptionMethods {}
}
