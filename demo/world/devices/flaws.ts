import type { DeviceRow } from './kinds'

/** Why nobody can attach this device, as a text key. */
export function flawOf(device: DeviceRow | undefined) {
  if (!device) return 'device_unknown_error'
  if (device.revoked || device.decommissioned || device.status === 'UNCLAIMABLE') return 'device_not_usable_error'
  if (device.plotId) return 'device_in_use_error'
  return undefined
}

/** A new grower has no plot yet on which the rest would show. */
export const flawForNewcomer = (device: DeviceRow | undefined, customer: string | undefined) =>
  flawOf(device) ??
  (device!.customer && device!.customer !== customer ? 'page_plot_device_customer_error' : undefined) ??
  (device!.pauseData ? 'page_plot_sensor_device_paused_error' : undefined)
