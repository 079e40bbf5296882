/*
 * Answers the farm and plot management calls against the shared world store. Handlers run with the
 * caller as `this`, which supplies need, fail and signedIn. Farms and plots are looked up through
 * helpers such as ownFarm, ownPlot, managedPlot and visiblePlot, so the choice of helper decides
 * whose records a call can reach. Where a change is logged, noteChange runs before the write,
 * because the entry is built from the old values or from a record about to be deleted. Code after
 * a call to fail relies on it not returning.
 */
import type { FarmManagementMethods, ShareUserRecord } from '../../../src/features/growers/farm-setup/backend'
import type { User } from '../../../src/backend/records'
import type { Caller } from '../../protocol/caller'
import { limit } from '../../protocol/limits'
import {
  climaticZoneOf,
  cropLeftBy,
  cropOf,
  createFarm,
  cropTexts,
  deleteFarm,
  deletePlot,
  detachDevice,
  devicesOf,
  difference,
  hasBoundary,
  managedPlot,
  newestFirst,
  noteChange,
  ownFarm,
  ownPlot,
  ownPlots,
  plotRecord,
  propertySetOf,
  type PlotRow,
  sharePlot,
  stagesOf,
  visibleCrop,
  visiblePlot,
  world,
} from '../../world'
import type { Handlers } from '../handlers'
import { harvestWithDevice } from '../shared/seasonNotes'
import { soilFor } from '../shared/soilFor'

const PAGE = 10
const MOST_PEOPLE = 20
const SOURCES = ['accuweather', 'weatherplant', 'ensemble', 'apixu']

/**
 * Both ends are included. A numeric string such as '5' is refused because nothing is converted,
 * and NaN is refused because its comparisons are false.
 */
const within = (value: unknown, least: number, most: number) =>
  typeof value === 'number' && value >= least && value <= most
/**
 * At least two characters must remain after trimming, while the limit of 200 counts the untrimmed
 * text. So ' a ' fails and 'ab' passes.
 */
const isName = (value: unknown): value is string =>
  typeof value === 'string' && value.trim().length > 1 && value.length <= 200

/**
 * Devices on one plot can report the same sensor. The Set keeps the first appearance, so a value
 * is listed once, in device order.
 */
const sensorsOn = (plotId: string) => [...new Set(devicesOf(plotId).flatMap(({ sensors }) => sensors))]

/**
 * Copies only these fields out of the user record, so that the rest of it does not reach people
 * who search or share. The username doubles as the mobile number.
 */
const asShared = ({ _id, profile, username }: User): ShareUserRecord => ({
  _id,
  profile: { name: profile?.name, imageUrl: profile?.imageUrl },
  mobileNo: username,
})

/**
 * An id without a user keeps its entry with an undefined name, so the log still shows that the id
 * was there.
 */
const namesOf = (ids: string[]) => ids.map((_id) => ({ _id, name: world.users.get(_id)?.profile?.name }))

function searchUsers(caller: Caller, matches: (user: User) => boolean) {
  const { _id } = caller.need('MANAGE_FARM')
  // Counted per caller and before the search, so a search that finds nobody uses up the allowance
  // too.
  limit(`people looked for by ${_id}`, 60, 30)
  // The caller is left out of the results. The cut to MOST_PEOPLE comes after matching, so it
  // limits the answer and not the users looked at.
  return world.users
    .find((user) => user._id !== _id && matches(user))
    .slice(0, MOST_PEOPLE)
    .map(asShared)
}

/** Who looks after devices detaches them on the plots of any customer. */
const plotToDetachFrom = (caller: Caller, plotId: string): PlotRow => {
  caller.need('ADD_DEVICE_MGMT', 'UPDATE_DEVICE_MGMT', 'DELETE_DEVICE_MGMT')
  // Gives a falsy value when the caller may neither update nor delete devices, or when the store
  // has no such plot. Both cases fall through to ownPlot, which then decides.
  const plot = caller.may('UPDATE_DEVICE_MGMT', 'DELETE_DEVICE_MGMT') && world.plots.get(plotId)
  return plot || ownPlot(caller, plotId)
}

export const farmSetup: Handlers<FarmManagementMethods> = {
  createNewFarm({ name, size, city }) {
    const { customer } = this.need('MANAGE_FARM')
    if (!isName(name) || !isName(city) || !within(size, 1, 9999999)) this.fail(400, 'farm_details_not_valid_error')
    const farm = createFarm(customer!, { name: name.trim(), size, city: city.trim() })
    noteChange(this, 'FARM_ADD', farm, { entity: farm })
    return farm._id
  },

  updateFarmDetails({ _id, name, size }) {
    this.need('EDIT_FARM')
    if (!isName(name) || !within(size, 1, 9999999)) this.fail(400, 'farm_details_not_valid_error')
    const farm = ownFarm(this, _id)
    // The difference has to be taken before the update, while farm still holds the old name and
    // size.
    noteChange(this, 'FARM_EDIT', farm, difference(farm, { name, size }))
    return !!world.farms.update(_id, { name, size })
  },

  deleteFarm(farmId) {
    this.need('SUPER_ADMIN')
    const farm = ownFarm(this, farmId)
    // Logged first, since the entry keeps the whole farm and needs it intact.
    noteChange(this, 'FARM_DELETE', farm, { entity: farm })
    deleteFarm(farm._id)
  },

  getPlotsInFarm(farmId, page) {
    const farm = ownFarm(this, farmId)
    const plots = ownPlots(this.signedIn()).filter((plot) => plot.farmId === farm._id)
    // Pages count from zero: page 2 takes plots 20 to 29, and a page past the end is empty.
    // Slicing comes before the map because masterPlot searches all plots in the store for each
    // row, to see whether one names this plot as its master.
    return plots.slice(page * PAGE, (page + 1) * PAGE).map((plot) => ({
      ...plotRecord(plot),
      masterPlot: world.plots.find(({ masterPlotId }) => masterPlotId === plot._id).length > 0,
      soilType: soilFor(this, plot)?.type,
    }))
  },

  updatePlotNameAndSize({ _id, name, plotSize }) {
    this.need('EDIT_FARM')
    // A plot may be smaller than one unit, down to 0.01, whereas a farm starts at 1.
    if (!isName(name) || !within(plotSize, 0.01, 9999999)) this.fail(400, 'plot_details_not_valid_error')
    const plot = ownPlot(this, _id)
    noteChange(this, 'PLOT_EDIT_V2', plot, difference(plot, { name, plotSize }))
    return !!world.plots.update(_id, { name, plotSize })
  },

  deletePlot(plotId) {
    this.need('SUPER_ADMIN')
    const plot = ownPlot(this, plotId)
    noteChange(this, 'PLOT_DELETE', plot, { entity: plotRecord(plot) })
    deletePlot(plot._id)
  },

  getSharedUserForPlot(plotId) {
    this.need('MANAGE_FARM')
    // Ids whose user no longer exists are dropped here, because there is no record to show.
    return ownPlot(this, plotId).sharedWith.flatMap((id) => {
      const user = world.users.get(id)
      return user ? [asShared(user)] : []
    })
  },

  userSearchByMobileNumber(text) {
    // Removes a leading +91 and then everything that is not a digit, so '+91 98-76' becomes
    // '9876'. A 91 without the plus sign stays, as it may belong to the number.
    const digits = String(text).replace(/^\+91|\D/g, '')
    // Text without digits must match nobody. Without this guard the empty string would match
    // everyone, since includes('') is true.
    return searchUsers(this, ({ username }) => !!digits && username.includes(digits))
  },

  userSearchByName(text) {
    const part = String(text).trim().toLowerCase()
    return searchUsers(this, ({ profile }) => !!part && !!profile?.name?.toLowerCase().includes(part))
  },

  sharePlotWithUsers(plotId, users) {
    this.need('MANAGE_FARM')
    const plot = ownPlot(this, plotId)
    // Only ids found in the store go on to be logged and shared; unknown ones are dropped without
    // an error.
    const known = users.flatMap(({ _id }) => world.users.get(_id)?._id ?? [])
    noteChange(this, 'PLOT_SHARE', plot, { oldValue: namesOf(plot.sharedWith), newValue: namesOf(known) })
    sharePlot(plot._id, known)
  },

  getPlotDetailsWithLocalization(plotId) {
    const plot = visiblePlot(this, plotId)
    const plotDetails = { ...plotRecord(plot), soil: soilFor(this, plot) }
    // Without a crop there is nothing to translate, and updatedLocale takes the empty crop value
    // itself.
    return { plotDetails, updatedLocale: plotDetails.crop && cropTexts(plotDetails.crop.cropIdentifier) }
  },

  getCropPropertiesForPlot(plotId) {
    const plot = visiblePlot(this, plotId)
    const { crop, geoCode } = plotRecord(plot)
    const zone = climaticZoneOf(geoCode?.zipcode)
    // A property set is found by crop, variety, season, age and climatic zone together. If the
    // plot lacks a part of that key, for instance because its postcode gives no zone, the answer
    // is undefined and no lookup is made.
    if (!crop?.varietyIdentifier || !crop.season?.id || !crop.age?.id || !zone) return undefined
    const { cropIdentifier, varietyIdentifier, season, age } = crop
    const keys = { cropIdentifier, varietyIdentifier, seasonId: season.id!, ageId: age.id!, climaticZoneId: zone._id }
    const set = propertySetOf(keys)
    return set && { _id: set._id, ...keys, stages: stagesOf(cropOf(plot)!) }
  },

  'getSensorAttachedTodevices/v2'({ _id }) {
    const plot = visiblePlot(this, _id)
    return {
      sensors: sensorsOn(plot._id),
      serialNoDataMap: Object.fromEntries(
        devicesOf(plot._id).map(({ deviceSerialNo, version }) => [deviceSerialNo, { version }]),
      ),
    }
  },

  detachSensorNode(plotId, serial) {
    const plot = plotToDetachFrom(this, plotId)
    // Searches this plot's devices only, so a serial number in use on another plot gives the same
    // 404 as an unknown one.
    const device = devicesOf(plot._id).find(({ deviceSerialNo }) => deviceSerialNo === serial)
    if (!device) return this.fail(404, 'device_not_on_plot_error')
    const { customer, name } = plot
    noteChange(this, 'DEVICE_DETACH', { _id: serial, name, customer }, { entity: { name } })
    // The season has to be asked for while the device is still attached. It is harvested after the
    // detachment, and only if there is one.
    const cycle = cropLeftBy(device)
    detachDevice(device._id)
    if (cycle) harvestWithDevice(this, cycle, new Date())
    // Read again after the detachment, so that only sensors of the remaining devices are listed.
    return { sensors: sensorsOn(plot._id) }
  },

  getCropHistoryData(cropId) {
    const { _id, plotId, crop, createdOn, transplantedOn, harvestDate } = visibleCrop(this, cropId)
    return { _id, plotId, crop, createdOn, transplantedOn, harvestDate }
  },

  getPlotCropHistory(plotId) {
    const plot = visiblePlot(this, plotId)
    const seasons = newestFirst(
      world.crops.find((cycle) => cycle.plotId === plot._id),
      ({ createdOn }) => createdOn,
    )
    return {
      data: seasons.map(({ _id, plotId, crop, createdOn, transplantedOn, harvestDate, updatedBy }) => ({
        _id,
        plotId,
        crop,
        createdOn,
        transplantedOn,
        harvestDate,
        updatedBy,
      })),
      updatedLocale: cropTexts(),
    }
  },

  getCurrentSoilMoistureDepth(plotId) {
    const depth = visiblePlot(this, plotId).sensorDepth
    // A plot without a stored depth answers with that empty value instead of a table of undefined
    // depths.
    return (
      depth && {
        depthData: [
          { sensorType: 'PRIMARY', depthUnit: 'INCH', depthValue: depth.primary },
          { sensorType: 'SECONDARY', depthUnit: 'INCH', depthValue: depth.secondary },
        ],
      }
    )
  },

  updateSoilMoistureDepth({ primary, secondary }, plotId, serial) {
    const plot = managedPlot(this, plotId)
    if (!devicesOf(plot._id).some(({ deviceSerialNo }) => deviceSerialNo === serial))
      this.fail(404, 'device_not_on_plot_error')
    if (!within(primary, 0.1, 200) || !within(secondary, 0.1, 200)) this.fail(400, 'sensor_depth_not_valid_error')
    // Takes the old depth before the update below replaces it; it is undefined if none was set.
    const entity = { oldValue: plot.sensorDepth, updatedvalue: { primary, secondary } }
    noteChange(this, 'SOIL_MOISTURE_SENSOR_DEPTH_UPDATE', plot, { entity })
    world.plots.update(plot._id, { sensorDepth: { primary, secondary } })
  },

  checkIfGeoTagged(plotId) {
    return hasBoundary(visiblePlot(this, plotId)._id)
  },

  changePlotStatus(plotId, isActive) {
    this.need('ADD_FARM')
    // Only the literal true activates a plot. Other values, even 'true' or 1, deactivate it and
    // stamp the time; activation leaves deactivatedOn out of the update.
    world.plots.update(ownPlot(this, plotId)._id, {
      isActive: isActive === true,
      ...(isActive !== true && { deactivatedOn: new Date() }),
    })
  },

  toggleWeatherAPIForPlot(plotId, { primary }) {
    this.need('SUPER_ADMIN')
    if (!SOURCES.includes(primary)) this.fail(400, 'weather_source_unknown_error')
    world.plots.update(ownPlot(this, plotId)._id, { forecast: { primary } })
  },

  updateRainFallThreshould(plotId, forcastedRainFallThreshould) {
    this.need('SUPER_ADMIN')
    if (!within(forcastedRainFallThreshould, 0, 100)) this.fail(400, 'rain_threshold_not_valid_error')
    world.plots.update(ownPlot(this, plotId)._id, { properties: { forcastedRainFallThreshould } })
  },

  updateGDDValue(plotId, value) {
    this.need('UPDATE_PLOT_GDD_TRANSPLANTATION_DATE', 'MANAGE_FARM')
    const plot = ownPlot(this, plotId)
    // A bare number sets optimalGDD and keeps the plot's base temperature: 12 on a plot with base
    // 10 gives 10 and 12. On a plot without a base it is refused below.
    const given = typeof value === 'object' ? value : { optimalGDD: value, baseTemperature: plot.gdd?.baseTemperature }
    // Number(null) is 0, which would pass the range check, so a missing base temperature is turned
    // into NaN, which fails it.
    const gdd = { baseTemperature: Number(given.baseTemperature ?? NaN), optimalGDD: Number(given.optimalGDD) }
    if (!within(gdd.baseTemperature, -20, 60) || !within(gdd.optimalGDD, 0, 10000))
      this.fail(400, 'gdd_not_valid_error')
    world.plots.update(plot._id, { gdd })
  },
}
