/*
 * Serves the crops and varieties to choose from, with their texts, and plants a chosen one on a
 * plot. Most answers pair bare identifiers with an updatedLocale that holds the words for them.
 * Staff and growers call the same methods, and the rights of the caller decide how much comes
 * back. Planting runs through its checks before it changes the plot, sets the drip details after
 * the crop is there, and notes the change at the end.
 */
import type { CropConfigurationMethods } from '../../../src/backend/records'
import { ObjectId } from '../../../src/backend/wireValues'
import type { CropAdditionMethods } from '../../../src/features/growers/farm-setup/crop-v2/backend'
import {
  configurationsOf,
  cropKind,
  cropKinds,
  cropOfConfiguration,
  cropTexts,
  dripSystems,
  frameworkCrop,
  iconOf,
  isSeasonStart,
  languageOf,
  managedPlot,
  placeByZipcode,
  plantCrop,
  seasonStartIn,
  world,
  frameworkJobs,
} from '../../world'
import type { Handlers } from '../handlers'
import { noteCrop } from '../shared/seasonNotes'

/**
 * Changes the first letter alone: 'sowing day' becomes 'Sowing day'. Empty or missing text stays
 * empty.
 */
const capitalized = (text = '') => text.slice(0, 1).toUpperCase() + text.slice(1)

export const cropV2: Handlers<CropConfigurationMethods & CropAdditionMethods> = {
  /** With `true` what one chooses a crop from, else all that staff keep of it. */
  getCropV2CropConfigurations(forChoice) {
    const kinds = cropKinds.all()
    // Choosing a crop takes no more than being signed in and yields identifiers and icons. The
    // full configuration needs one of the staff rights.
    if (forChoice) {
      this.signedIn()
      const configData = kinds.map(({ identifier }) => ({ cropIdentifier: identifier, iconUrl: iconOf(identifier) }))
      return { configData, updatedLocale: cropTexts() }
    }
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT')
    frameworkJobs.finish()
    const configData = kinds.map(({ identifier }) => ({ cropIdentifier: identifier, ...frameworkCrop(identifier) }))
    return { configData, updatedLocale: cropTexts() }
  },

  getCropV2VarietyListing(cropIdentifier) {
    this.signedIn()
    return {
      configData: cropKind(cropIdentifier)?.varieties.map(({ identifier }) => identifier),
      updatedLocale: cropTexts(cropIdentifier),
    }
  },

  getCropV2VarietyConfiguration({ varietyIdentifier }) {
    this.signedIn()
    frameworkJobs.finish()
    const isStaff = this.may('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT')
    const rows = configurationsOf(varietyIdentifier)
    // Fields that not everybody may see are taken out of row first, so that spreading the rest
    // cannot give them away. Staff get stages back, and the upload details where there is a main
    // record; copyDetails goes to nobody.
    const configData = rows.map(({ _id, copyDetails: _copy, mainRecord, uploadDetails, stages, ...row }) => ({
      _id: new ObjectId(_id),
      ...row,
      ...(isStaff && { stages }),
      ...(isStaff && mainRecord && { mainRecord, uploadDetails }),
    }))
    // The crop is read off the first row. Without rows the texts are asked for with undefined, as
    // for the list of all crops.
    return { configData, updatedLocale: cropTexts(rows[0]?.cropIdentifier) }
  },

  getSeasonStartIdentifier(cropIdentifier) {
    return capitalized(seasonStartIn(languageOf(this.signedIn()), cropIdentifier))
  },

  getLocationDetails(zipcode) {
    this.signedIn()
    const { country, state, district } = placeByZipcode(zipcode)?.geoCode ?? {}
    // An unknown zipcode gives undefined and not an error.
    return country ? { country, state, district } : undefined
  },

  addV2NewCropToPlot(plot, { propertyId, transplantedOn, dripDetails }) {
    // Comes first, so that a caller without a say over the plot is turned away before the other
    // values are looked at.
    const target = managedPlot(this, plot?._id)
    const { _id } = target
    const crop = cropOfConfiguration(propertyId) ?? this.fail(400, 'set_up_entry_refused_error')
    if (transplantedOn && !isSeasonStart(transplantedOn)) this.fail('INVALID_DATE', 'season_start_not_possible_error')
    // One value that is zero, negative, blank or not a number refuses the lot: Number('') is 0 and
    // Number('abc') is NaN, and neither is above 0.
    if (dripDetails && !Object.values(dripDetails).every((value) => Number(value) > 0))
      this.fail(400, 'drip_details_incomplete_error')
    // Without a season start the crop counts from now, while transplantedOn stays undefined, so it
    // can still be told that no start was given.
    const cycle = plantCrop(_id, { crop, date: transplantedOn ?? new Date(), transplantedOn })
    // Details that were sent win over those kept for the crop. If there are neither, the plot
    // keeps what it had.
    const drip = dripDetails ?? dripSystems.get(crop.cropIdentifier)?.details
    if (drip) {
      // Picks the five fields by name, so nothing else that was sent ends up on the plot.
      const { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate } = drip
      world.plots.update(_id, { dripDetails: { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate } })
    }
    noteCrop(this, target)
    return cycle._id
  },
}
