/*
 * Feeds the latest device messages that a caller may inspect, for one serial number. The
 * entitlement or right comes first, then the ownership of the device, and only then are messages
 * read.
 */
import type { DeveloperPublications } from '../../src/features/common/developer/backend'
import { countOf } from '../protocol/countOf'
import type { Feeds } from '../protocol/publication'
import { customerOfDevice, devices, everyFewSeconds, messagesOf, world } from '../world'

export const developer: Feeds<DeveloperPublications> = {
  deviceData({ deviceSerialNo }, limit) {
    const documents = () => {
      const user = this.signedIn()
      const customer = world.customers.get(user.customer)
      if (!customer?.entitlements?.includes('ENABLE_DEVICE_DATA_VIEWER')) this.need('VIEW_DEVICE_DATA')
      const device = devices.get(deviceSerialNo)
      // Unknown and foreign devices share one answer, so a serial number cannot be probed.
      if (!device || customerOfDevice(device) !== user.customer) return this.fail(404, 'Unknown device')
      return messagesOf(device, countOf(limit))
    }
    return [{ collection: 'DeviceTelemetry', tables: [devices, everyFewSeconds], documents }]
  },
  authorizedOAuth: () => [],
}
