/*
 * Serves the steps in which a user picks soil, crop, variety and season for a plot and attaches a
 * device to it. The lists need only a signed-in user. A device can be checked beforehand, but
 * attaching looks for flaws again, since its state may have changed in between.
 */
import type { SetUpStepsMethods } from '../../../src/features/common/set-up-steps/backend'
import { limit } from '../../protocol/limits'
import {
  attachDevice,
  cropKind,
  cropKinds,
  cropSeasons,
  deviceOf,
  type DeviceRow,
  flawForNewcomer,
  flawOf,
  managedPlot,
  nameIn,
  ownPlot,
  seasonsOf,
  soils,
  stageModels,
  world,
} from '../../world'
import type { Handlers } from '../handlers'

/**
 * Both kinds of gateway count as the main unit of a plot.
 */
const isMainUnit = ({ deviceType }: DeviceRow) => deviceType === 'GSM_GATEWAY' || deviceType === 'ZIGBEE_GATEWAY'

export const setUpSteps: Handlers<SetUpStepsMethods> = {
  getSoilTypes() {
    const { profile } = this.signedIn()
    return soils.all().map(({ identifier, soil }) => ({ identifier, soil: nameIn(profile?.lang, soil) }))
  },

  getKirvoCropsList() {
    this.signedIn()
    return cropKinds.all().map(({ identifier, crop }) => ({ identifier, crop }))
  },

  getCropVarieties(cropIdentifier) {
    this.signedIn()
    const stages = stageModels(cropIdentifier)
    // The stages belong to the crop, so each variety gets the same ones. An unknown crop gives an
    // empty list.
    return (cropKind(cropIdentifier)?.varieties ?? []).map((variety) => ({ ...variety, stages }))
  },

  getCropSeasons({ varietyIdentifier }) {
    this.signedIn()
    return seasonsOf(varietyIdentifier).map(({ _id, name, key, cropIdentifier }) => ({
      _id,
      name,
      key,
      cropIdentifier,
      varietyIdentifier,
    }))
  },

  getSeasonDetails(seasonId) {
    this.signedIn()
    const season = cropSeasons.get(seasonId)
    if (!season) return undefined
    const { cropIdentifier, varietyIdentifier, ages } = season
    return {
      ages: ages.map((age) => ({ ...age, cropIdentifier, varietyIdentifier, seasonId })),
      isAgeDisabled: ages.some(({ isForAgeDisabledSeason }) => isForAgeDisabledSeason),
    }
  },

  isDeviceReadyForAttachment(serial, onboarding) {
    const { customer, _id } = this.signedIn()
    // Counted per user and before the lookup, so checks of unknown serials count as well.
    limit(`device checks of ${_id}`, 60, 15)
    const device = deviceOf(serial)
    const flaw = onboarding ? flawForNewcomer(device, customer) : flawOf(device)
    if (flaw) this.fail('DEVICE_NOT_READY', flaw)
  },

  attachDeviceToCustomerPlotAndConvertCustomer(serial, plotId) {
    const plot = this.may('ADD_DEVICE_MGMT') ? ownPlot(this, plotId) : managedPlot(this, plotId)
    const device = deviceOf(serial)
    const flaw = flawOf(device)
    if (!device || flaw) return this.fail('DEVICE_NOT_READY', flaw)
    // From here on a refusal is returned as an answer that says what is in the way, and not
    // thrown.
    if (device.customer && device.customer !== plot.customer) return { duplication: { doesnotBelongToCustomer: true } }
    if (device.pauseData) return { devicePaused: true }

    const present = world.devices.find(({ plotId }) => plotId === plot._id)
    // One gateway per plot, whatever its kind: a ZIGBEE_GATEWAY is refused beside a GSM_GATEWAY.
    // The comparison of equal types below would let that pair through.
    if (isMainUnit(device) && present.some(isMainUnit)) return { duplication: { duplicationOfGateWayNode: true } }
    const alike = present.filter(({ deviceType }) => deviceType === device.deviceType)
    // Here duplication is a list of the serials already in the plot, unlike the objects with a
    // flag above.
    if (alike.length) return { duplication: alike.map(({ deviceSerialNo }) => ({ name: deviceSerialNo })) }
    attachDevice(plot._id, serial)
    return {}
  },
}
