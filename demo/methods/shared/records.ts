/*
 * Answers questions about farms, plots, sensors, seasons and irrigation in one set of handlers,
 * and carries out a few changes. Reads of a single plot or crop go through visiblePlot or
 * visibleCrop, and lists through the caller's own and shared plots. Changes start from ownPlot
 * instead, so being able to see a plot isn't enough to alter it. Changes to a season also leave a
 * note through noteChange, here or in moveSeasonStart.
 */
import type { SharedMethods } from '../../../src/backend/records'
import {
  climaticZones,
  cropOf,
  cropTexts,
  dayNumber,
  devices,
  endSeason,
  farmRecord,
  irrigationAdvice,
  ownFarms,
  ownPlot,
  ownPlots,
  placeByZipcode,
  plotRecord,
  plots,
  seasonStartOf,
  sensorSummary,
  noteChange,
  sharedPlotRecord,
  sharedPlots,
  stageAt,
  stageHistory,
  stageKey,
  totalGDD,
  visibleCrop,
  visiblePlot,
} from '../../world'
import type { Handlers } from '../handlers'
import { moveSeasonStart } from './seasonNotes'

const PAGE = 10

/** Rain (mm) within a day that makes it worth waiting with the water. */
const WORTH_WAITING = 2

/**
 * The type leaves getTooltipDetailsFromIdentifier out, so the compiler doesn't ask for it here.
 */
export const shared: Handlers<Omit<SharedMethods, 'getTooltipDetailsFromIdentifier'>> = {
  getPlotDetails(plotId) {
    return plotRecord(visiblePlot(this, plotId))
  },

  getAllFarm() {
    const user = this.signedIn()
    const own = ownPlots(user)
    return ownFarms(user).map((farm) => farmRecord(farm, own))
  },

  getFarmsForUser(page) {
    const user = this.signedIn()
    const own = ownPlots(user)
    const farms = ownFarms(user).map((farm) => farmRecord(farm, own))
    // A page past the last farm gives an empty list, as slice doesn't fail there; with 12 farms,
    // page 1 holds two and page 2 none.
    return page === undefined || page === null ? farms : farms.slice(page * PAGE, (page + 1) * PAGE)
  },

  getSharedPlotsForUser() {
    return sharedPlots(this.signedIn()).map(sharedPlotRecord)
  },

  getSensorDataBySensorIds(sensorIds, sensors) {
    const user = this.signedIn()
    // Filtering the caller's plots by the ids asked for, not looking the ids up directly, keeps
    // sensors of other people's plots out.
    const asked = [...ownPlots(user), ...sharedPlots(user)].filter((plot) => sensorIds.includes(plot.sensorId))
    const summaries = asked.map((plot) => [plot.sensorId, sensorSummary(plot, sensors)] as const)
    return Object.fromEntries(summaries.flatMap(([id, summary]) => (summary ? [[id, summary]] : [])))
  },

  getPlotCropStageHistory(asked) {
    const user = this.signedIn()
    const ids = asked.map(({ plotId }) => plotId)
    return stageHistory([...ownPlots(user), ...sharedPlots(user)].filter((plot) => ids.includes(plot._id)))
  },

  getTransplantedOnDate(cropId) {
    return visibleCrop(this, cropId).transplantedOn
  },

  getActiveSeasonStartDateForPlot(plotId) {
    const cycle = cropOf(visiblePlot(this, plotId))
    // Until a transplanting date is known, the day the crop was created stands in for it; a plot
    // without a crop gives undefined.
    return cycle?.transplantedOn ?? cycle?.createdOn
  },

  endSeasonWithGivenEndDate(plotId, end) {
    this.need('MANAGE_FARM', 'ADD_FARM', 'ADD_FARM_EXPENSE')
    const plot = ownPlot(this, plotId)
    // The season ends before the note is written, so a failure here leaves no note of a harvest
    // that didn't happen.
    endSeason(plot._id, end)
    noteChange(this, 'PLOT_CROP_HARVEST', plot, { entity: { harvestDate: end } })
  },

  doesFarmHasMainUnit(farmId) {
    const user = this.signedIn()
    return [...ownPlots(user), ...sharedPlots(user)]
      .filter((plot) => plot.farmId === farmId)
      .some((plot) => devices.find((d) => d.plotId === plot._id && d.deviceType === 'GSM_GATEWAY').length > 0)
  },

  getClimaticZoneByZipcode(zipcode) {
    this.signedIn()
    // An unknown zipcode makes the right side undefined, which matches no zone's id, so the answer
    // is undefined.
    return climaticZones.find((zone) => zone._id === placeByZipcode(zipcode)?.climaticZone)
  },

  getCropV2LocaleForPlotCard({ _id }) {
    const cycle = cropOf(visiblePlot(this, _id))
    if (!cycle) return {}
    const { cropIdentifier } = cycle.crop
    // The same sum picks the stage and goes out beside its key, so the two agree.
    const cGDD = totalGDD(cycle)
    // Without a stage for this sum, growthStage is absent from the answer, while the texts and the
    // label still go out.
    const stage = stageAt(cropIdentifier, cGDD)
    return {
      ...(stage && { growthStage: { key: stageKey(stage.stageName), cGDD } }),
      updatedLocale: cropTexts(cropIdentifier),
      seasonStartLabel: seasonStartOf(cropIdentifier) ?? 'transplantation',
    }
  },

  getV2IrrigationStatusData({ _id }) {
    // Rain goes into the answer only from WORTH_WAITING on: 1.9 mm is left out, 2 mm is reported.
    const advice = irrigationAdvice(visiblePlot(this, _id))
    return {
      irrigationData: {
        irrigationRequired: advice.required,
        datetime: advice.datetime,
        waterRequiredPerPlot: advice.litres,
        minutesToRunDripIrrigationForPlot: advice.minutes,
      },
      ...(advice.rainAhead >= WORTH_WAITING && { rainfallChanceV2: { rainfall: advice.rainAhead } }),
    }
  },

  addDripDetailsToPlot(details, plotId) {
    const { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate } = details
    const dripDetails = { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate }
    if (!Object.values(dripDetails).every((value) => Number(value) > 0)) this.fail(400, 'drip_details_incomplete_error')
    plots.update(ownPlot(this, plotId)._id, { dripDetails })
  },

  saveTransplantationDate({ plotId, transplantedOn }) {
    // fail can stand in for the cycle because it throws, so the next line has a crop to work on.
    const cycle = cropOf(ownPlot(this, plotId)) ?? this.fail('NO_CROP', 'plot_without_crop_error')
    // Also writes the note, whose kind depends on whether the cycle had a transplanting date
    // before.
    moveSeasonStart(this, cycle, transplantedOn)
  },

  getCropCreatedDate(cropId) {
    return { createdOn: visibleCrop(this, cropId).createdOn }
  },

  /** Days back to the earliest day on which the season can have begun. */
  getCropDurationForTransplantation(plotId) {
    const cycle = plotId ? cropOf(visiblePlot(this, plotId)) : undefined
    const since = cycle ? dayNumber(Date.now()) - dayNumber(cycle.createdOn) : 0
    // At least 180 days: a crop created 30 days ago gives 180, one created 200 days ago gives 200.
    // Without a plot or crop the count is 0 and the answer again 180.
    return { duration: Math.max(180, since) }
  },
}
