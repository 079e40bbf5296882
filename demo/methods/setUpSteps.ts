/*
 * Answers the steps that put a device on a plot: choices of soil, crop, variety and season, a
 * check of a device by its serial, and the attachment itself. Check and attachment share flawOf
 * but treat a device that is paused or belongs to another customer differently: the check fails
 * for a newcomer, while the attachment returns an object that names the reason. The attachment
 * looks the device up and tests it again, so it doesn't depend on an earlier check.
 */
import type { SetUpStepsMethods } from '../../src/features/set-up-steps/backend'
import { limit } from '../protocol/limits'
import { attachDevice, cropKind, cropKinds, deviceOf, ownPlot, soils, world, type DeviceRow } from '../world'
import type { Handlers } from './handlers'

/** Why nobody can attach this device, as a text key. */
export function flawOf(device: DeviceRow | undefined) {
  // Must come first: the lines below read the device, and flawForNewcomer asserts that it exists
  // once this function has found no flaw.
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

const isMainUnit = ({ deviceType }: DeviceRow) => deviceType === 'GSM_GATEWAY' || deviceType === 'ZIGBEE_GATEWAY'

export const setUpSteps: Handlers<SetUpStepsMethods> = {
  getSoilTypes() {
    this.signedIn()
    return soils.map(({ identifier, soil }) => ({ identifier, soil }))
  },

  getKirvoCropsList() {
    this.signedIn()
    return cropKinds.map(({ identifier, crop }) => ({ identifier, crop }))
  },

  getCropVarieties(cropIdentifier) {
    this.signedIn()
    return cropKind(cropIdentifier)?.varieties ?? []
  },

  getCropSeasons({ cropIdentifier }) {
    this.signedIn()
    return (cropKind(cropIdentifier)?.seasons ?? []).map(({ _id, name }) => ({ _id, name }))
  },

  getSeasonDetails(seasonId) {
    this.signedIn()
    // Only the id of the season is given, so the seasons of all crops are searched; an unknown id
    // gives undefined.
    const season = cropKinds.flatMap(({ seasons }) => seasons).find(({ _id }) => _id === seasonId)
    return season && { ages: season.ages }
  },

  isDeviceReadyForAttachment(serial, onboarding) {
    const { customer, _id } = this.signedIn()
    limit(`device checks of ${_id}`, 60, 15)
    const device = deviceOf(serial)
    const flaw = onboarding ? flawForNewcomer(device, customer) : flawOf(device)
    if (flaw) this.fail('DEVICE_NOT_READY', flaw)
  },

  attachDeviceToCustomerPlotAndConvertCustomer(serial, plotId) {
    const plot = ownPlot(this, plotId)
    const device = deviceOf(serial)
    const flaw = flawOf(device)
    if (!device || flaw) return this.fail('DEVICE_NOT_READY', flaw)
    if (device.customer && device.customer !== plot.customer) return { duplication: { doesnotBelongToCustomer: true } }
    if (device.pauseData) return { devicePaused: true }

    // The two tests on these devices differ: a plot with a GSM_GATEWAY refuses a ZIGBEE_GATEWAY
    // too, since both count as main units, whereas other devices clash only with one of exactly
    // the same type.
    const present = world.devices.find(({ plotId }) => plotId === plot._id)
    if (isMainUnit(device) && present.some(isMainUnit)) return { duplication: { duplicationOfGateWayNode: true } }
    const alike = present.filter(({ deviceType }) => deviceType === device.deviceType)
    if (alike.length) return { duplication: alike.map(({ deviceSerialNo }) => ({ name: deviceSerialNo })) }
    attachDevice(plot._id, serial)
    return {}
  },
}
