/*
 * Keeps the listings of produce that customers offer for sale. Reading or editing a single one
 * goes through the same ownership check, and saving and editing build the row from the form in the
 * same way. Both writes demand a right and leave a note in the log of changes.
 */
import { randomUUID } from 'node:crypto'
import type { FreshForm, FreshMethods } from '../../../src/features/common/community/backend'
import type { Caller } from '../../protocol/caller'
import { cropKinds, freshListings, nearestPlace, noteChange, places } from '../../world'
import type { Handlers } from '../handlers'

function own(caller: Caller, id: string) {
  const { customer } = caller.signedIn()
  const found = freshListings.get(id)
  // A foreign listing looks the same as one that does not exist.
  return found && found.customer === customer ? found : caller.fail(404, 'Unknown listing')
}

function detailsOf({ plotName, plotSize, latLong, harvestDate, ...crop }: FreshForm) {
  const { lat: latitude, lng: longitude } = latLong
  // City and state are those of the nearest known place, worked out from the coordinates and not
  // taken from the form.
  const { city, geoCode } = places[nearestPlace(latitude, longitude)]
  // Picks the four known fields by name, so anything else the client put into the form is not
  // stored.
  const { cropIdentifier, cropName, varietyIdentifier, varietyName } = crop
  return {
    plotName,
    plotSize,
    latitude,
    longitude,
    harvestDate,
    crop: { cropIdentifier, cropName, varietyIdentifier, varietyName },
    geoCode: { city, state: geoCode.state },
  }
}

export const fresh: Handlers<FreshMethods> = {
  getCustomerFreshPlots() {
    const { customer } = this.signedIn()
    return freshListings.find((listing) => listing.customer === customer)
  },

  getSupplyData(id) {
    return own(this, id)
  },

  getCropForKirvoFreshWithName() {
    this.signedIn()
    // Sends two fields of each crop kind and leaves the rest of the row out.
    return cropKinds.all().map(({ identifier, crop }) => ({ identifier, crop }))
  },

  saveFreshCropForSell(form) {
    const { customer = '' } = this.need('MANAGE_KIRVO_FRESH')
    const entity = freshListings.insert({ _id: randomUUID(), customer, userCreated: true, ...detailsOf(form) })
    noteChange(this, 'FRESH_SELL_ADD', { _id: entity._id, name: entity.plotName }, { entity })
  },

  editFreshCropForSell(id, form) {
    this.need('ADD_KIRVO_FRESH')
    const listing = own(this, id)
    // Copied before the update, because the row itself is logged as newValue afterwards; without
    // the copy both sides could show the same values.
    const oldValue = { ...listing }
    freshListings.update(listing._id, detailsOf(form))
    noteChange(this, 'FRESH_SELL_EDIT', { _id: listing._id, name: listing.plotName }, { oldValue, newValue: listing })
  },
}
