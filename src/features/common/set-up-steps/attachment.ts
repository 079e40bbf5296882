/*
 * Turns the backend's answer about attaching a device into a text to show. Reasons are tried in a
 * fixed order: sensor names, then flags, then a paused device.
 */
import type { AttachmentAnswer } from './backend'

export interface Refusal {
  /** A text key. */
  text: string
  params?: { sensorString: string }
}

/**
 * The order is the precedence: a device with both of the last two flags is reported as shared.
 */
const FLAGS = [
  ['duplicationOfGateWayNode', 'page_plot_duplication_gateway_error'],
  ['shouldBeSharedDevice', 'page_plot_device_shared_device_error'],
  ['doesnotBelongToCustomer', 'page_plot_device_customer_error'],
] as const

/** Why the device was not attached; nothing when it was. The first reason counts. */
export function refusalOf(answer: AttachmentAnswer | undefined | null): Refusal | undefined {
  const { duplication, devicePaused } = answer ?? {}
  if (Array.isArray(duplication)) {
    // An empty list is no refusal, but the device may still be paused, so control falls through to
    // the last line.
    if (duplication.length) {
      const sensorString = duplication.map(({ name }) => name).join(', ')
      return { text: 'page_plot_sensor_deattach_error', params: { sensorString } }
    }
  } else if (duplication) {
    const flag = FLAGS.find(([name]) => duplication[name])
    if (flag) return { text: flag[1] }
  }
  return devicePaused ? { text: 'page_plot_sensor_device_paused_error' } : undefined
}
