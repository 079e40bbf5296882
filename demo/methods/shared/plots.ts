import type { PlotMethods } from '../../../src/backend/records'
import {
  climaticZoneOf,
  devices,
  farmRecord,
  ownFarms,
  ownPlots,
  plotRecord,
  sensorSummary,
  sharedPlotRecord,
  sharedPlots,
  visiblePlot,
} from '../../world'
import type { Handlers } from '../handlers'

/** Farms on a page. */
const PAGE = 10

export const plotRecords: Handlers<PlotMethods> = {
  getAllFarm() {
    const user = this.signedIn()
    const own = ownPlots(user)
    return ownFarms(user).map((farm) => farmRecord(farm, own))
  },

  getFarmsForUser(page) {
    const user = this.signedIn()
    const own = ownPlots(user)
    const farms = ownFarms(user).map((farm) => farmRecord(farm, own))
    return page === undefined || page === null ? farms : farms.slice(page * PAGE, (page + 1) * PAGE)
  },

  getPlotDetails(plotId) {
    return plotRecord(visiblePlot(this, plotId))
  },

  getSharedPlotsForUser() {
    return sharedPlots(this.signedIn()).map(sharedPlotRecord)
  },

  getSensorDataBySensorIds(sensorIds, sensors) {
    const user = this.signedIn()
    const asked = [...ownPlots(user), ...sharedPlots(user)].filter((plot) => sensorIds.includes(plot.sensorId))
    const summaries = asked.map((plot) => [plot.sensorId, sensorSummary(plot, sensors)] as const)
    return Object.fromEntries(summaries.flatMap(([id, summary]) => (summary ? [[id, summary]] : [])))
  },

  doesFarmHasMainUnit(farmId) {
    const user = this.signedIn()
    return [...ownPlots(user), ...sharedPlots(user)]
      .filter((plot) => plot.farmId === farmId)
      .some((plot) => devices.find((d) => d.plotId === plot._id && d.deviceType === 'GSM_GATEWAY').length > 0)
  },

  getClimaticZoneByZipcode(zipcode) {
    this.signedIn()
    return climaticZoneOf(zipcode)
  },
}
