import { crops } from './crops'
import { customers } from './customers'
import { devices } from './devices'
import { farms } from './farms'
import { irrigations } from './ground'
import './pastSeasons'
import { plots } from './plots'
import { users } from './users'

/**
 * The demo's farms. Every answer follows from these tables and one simulated weather, so that all pages agree.
 * Look a row up with `world.plots.get(id)`, change single fields with `world.plots.update(id, { … })`, and what
 * touches several rows with the functions of ./changes.
 */
export const world = { users, customers, farms, plots, crops, devices, irrigations }

export { sampleUsers, userByMobile } from './users'

// Who may do what: ownPlot(this, id), visiblePlot(this, id), ownPlots(user) …
export * from './access'
// createFarm, createPlot, attachDevice, plantCrop, endSeason, sharePlot …
export * from './changes'
// Days and hours on the farms' clocks.
export * from './clock'
// weatherAt(place, time), hoursFrom, weatherOfDay, rainBetween, gddBetween.
export * from './weather'
// readings(plot, sensor, from, to), latestReading: raw, as far as the device has reported.
export * from './readings'
// soilMoisture(plot, time) in cb, irrigationsOf(plotId, from, to).
export { irrigationsOf, soilMoisture, type SoilMoisture } from './ground'
// totalGDD(cycle), cropOf(plot), evapotranspiration, chilling.
export * from './derived'
// What follows for the grower.
export * from './forecast'
export * from './irrigation'
export * from './ranges'
export * from './risks'
export * from './spray'
// Crops with their varieties, seasons, ages and stages; soils; places; names in the second framework.
export { awaitsSeasonStart, cropKind, cropKinds, seasonStartOf, type CropCycle, type CropKind } from './crops'
export * from './cropTexts'
export * from './places'
export * from './soils'
export * from './stages'
// Rows as the client gets them: plotRecord(plot), farmRecord(farm, plots), sensorSummary(plot, sensors).
export * from './plotRecords'
export { deviceOf, lastSync, sensorsOf, spareDevices, type DeviceRow } from './devices'
export type { FarmRow } from './farms'
export type { PlotRow } from './plots'
