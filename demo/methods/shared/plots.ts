/*
 * Answers questions about farms, plots, sensors and climatic zones, and stores the Kc value of a
 * plot. Lists start from the caller's own farms and plots, with shared plots added for sensors and
 * main units, so an id outside these is simply absent from the answer.
 */
import type { PlotMethods } from '../../../src/backend/records'
import {
  climaticZoneOf,
  devices,
  farmRecord,
  ownFarms,
  ownPlot,
  ownPlots,
  plotRecord,
  plots,
  sensorSummary,
  sharedPlotRecord,
  sharedPlots,
  visiblePlot,
} from '../../world'
import type { Handlers } from '../handlers'
import { soilFor } from './soilFor'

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
    // Pages count from zero: page 1 holds the farms at index 10 to 19. Comparing with undefined
    // and null, not testing for truth, keeps page 0 from returning the whole list.
    return page === undefined || page === null ? farms : farms.slice(page * PAGE, (page + 1) * PAGE)
  },

  getPlotDetails(plotId) {
    const plot = visiblePlot(this, plotId)
    return { ...plotRecord(plot), soil: soilFor(this, plot) }
  },

  getSharedPlotsForUser() {
    return sharedPlots(this.signedIn()).map(sharedPlotRecord)
  },

  getSensorDataBySensorIds(sensorIds, sensors) {
    const user = this.signedIn()
    const asked = [...ownPlots(user), ...sharedPlots(user)].filter((plot) => sensorIds.includes(plot.sensorId))
    const summaries = asked.map((plot) => [plot.sensorId, sensorSummary(plot, sensors)] as const)
    // Plots without a summary are dropped, so no sensor id appears with an undefined value.
    return Object.fromEntries(summaries.flatMap(([id, summary]) => (summary ? [[id, summary]] : [])))
  },

  doesFarmHasMainUnit(farmId) {
    const user = this.signedIn()
    return [...ownPlots(user), ...sharedPlots(user)]
      .filter((plot) => plot.farmId === farmId)
      .some((plot) => devices.find((d) => d.plotId === plot._id && d.deviceType === 'GSM_GATEWAY').length > 0)
  },

  updateKcValue(plotId, kc) {
    this.need('MANAGE_FARM')
    // Only strings and numbers are converted, since Number(true) and Number([1]) would both give
    // 1. Anything else becomes NaN, which the negated range test below refuses.
    const value = typeof kc === 'string' || typeof kc === 'number' ? Number(kc) : NaN
    if (!(value > 0 && value <= 1.5)) this.fail('INVALID_KC', 'page_dashboard_kc_min_max')
    plots.update(ownPlot(this, plotId)._id, { KC: { value: kc } })
  },

  getClimaticZoneByZipcode(zipcode) {
    this.signedIn()
    return climaticZoneOf(zipcode)
  },
}
