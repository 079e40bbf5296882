import type { DeviceRecord } from '@/backend/records'

interface State {
  lastSensorData?: { datetime?: Date }
  batteryData?: {
    /** Percent. */
    value?: number
    /** 0 is flat. */
    battery?: number
  }
  networkData?: { value?: number | string }
}

/** A device of the customer, with the plot that it is on. */
export interface MyDeviceListEntry extends State {
  /** Of the plot. */
  _id?: string
  name?: string
  farmName?: string
  device: Pick<DeviceRecord, 'deviceSerialNo' | 'deviceType' | 'IMEI' | 'pauseData'>
  crop?: { cropIdentifier?: string; cropName?: string; currentStage?: string }
}

export interface MyDevice
  extends
    State,
    Pick<
      DeviceRecord,
      'deviceSerialNo' | 'deviceType' | 'IMEI' | 'pauseData' | 'billingApplicableFrom' | 'sensors' | 'warranty'
    > {
  /** There while it is on a plot. */
  plotData?: { name?: string }
}

export interface MyDeviceMethods {
  getMyDevicesWithPlotList(page: number): MyDeviceListEntry[]
  /** Without those that are listed already. */
  getMyDevicesWithoutPlotList(listed: string[], page: number): MyDeviceListEntry[]
  getMyDeviceDetails(serial: string): MyDevice
  enableExtendedWarrantyForDevice(serial: string, from: Date): unknown
  editExtendedWarrantyForDevice(serial: string, from: Date): unknown
  removeExtendedWarrantyForDevice(serial: string): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends MyDeviceMethods {}
}
