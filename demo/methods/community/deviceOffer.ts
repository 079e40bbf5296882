/*
 * Tells whether a customer has asked for a device upgrade, and records the first such request.
 * Requests are kept under the customer's id, so all users of one customer share a single one.
 */
import type { DeviceOfferMethods } from '../../../src/features/common/community/backend'
import { cropOf, deviceEnquiries, ownPlots } from '../../world'
import type { Handlers } from '../handlers'

export const deviceOffer: Handlers<DeviceOfferMethods> = {
  getCropsOnPlotForUserForUpgrade() {
    // Plots without a crop drop out through the empty array, so this is the first crop found, or
    // undefined when there is none.
    const [crop] = ownPlots(this.signedIn()).flatMap((plot) => cropOf(plot)?.crop ?? [])
    return crop && { crop: { cropIdentifier: crop.cropIdentifier } }
  },

  doesUpgradeRequestAlreadyExists() {
    return !!deviceEnquiries.get(this.signedIn().customer)
  },

  submitUpgradeRequest() {
    const { customer, user_role } = this.signedIn()
    if (!customer || user_role !== 'CUSTOMER_ADMIN') this.fail(403, 'Not allowed')
    // A repeated request changes nothing and keeps the date of the first.
    if (!deviceEnquiries.get(customer)) deviceEnquiries.insert({ _id: customer, askedOn: new Date() })
  },
}
