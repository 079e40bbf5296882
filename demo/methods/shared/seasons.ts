/*
 * Answers questions about the season of a plot's crop, such as its stage, its start and its
 * history, and moves or ends a season. Reads accept plots and crops that the caller can see;
 * changes ask for managedPlot or ownPlot. The changes themselves lie in seasonNotes, which alters
 * the season first and then notes it.
 */
import type { SeasonMethods } from '../../../src/backend/records'
import {
  cropOf,
  cropTexts,
  dayNumber,
  languageOf,
  managedPlot,
  ownPlot,
  ownPlots,
  seasonStartIn,
  sharedPlots,
  stageAt,
  stageHistory,
  stageKey,
  totalGDD,
  visibleCrop,
  visiblePlot,
} from '../../world'
import type { Handlers } from '../handlers'
import { harvest, moveSeasonStart } from './seasonNotes'

export const seasons: Handlers<SeasonMethods> = {
  getPlotCropStageHistory(asked) {
    const user = this.signedIn()
    const ids = asked.map(({ plotId }) => plotId)
    // Ids of plots that are neither the caller's own nor shared with them drop out silently.
    return stageHistory([...ownPlots(user), ...sharedPlots(user)].filter((plot) => ids.includes(plot._id)))
  },

  getCropV2LocaleForPlotCard({ _id }) {
    const cycle = cropOf(visiblePlot(this, _id))
    // The client gets an empty object, not an error, for a plot between two crops.
    if (!cycle) return {}
    const { cropIdentifier } = cycle.crop
    const cGDD = totalGDD(cycle)
    const stage = stageAt(cycle, cGDD)
    return {
      ...(stage && { growthStage: { key: stageKey(stage.stageName), cGDD } }),
      updatedLocale: cropTexts(cropIdentifier),
      seasonStartLabel: seasonStartIn(languageOf(this.signedIn()), cropIdentifier),
    }
  },

  getCropCreatedDate(cropId) {
    return { createdOn: visibleCrop(this, cropId).createdOn }
  },

  getTransplantedOnDate(cropId) {
    return visibleCrop(this, cropId).transplantedOn
  },

  getActiveSeasonStartDateForPlot(plotId) {
    const cycle = cropOf(visiblePlot(this, plotId))
    return cycle?.transplantedOn ?? cycle?.createdOn
  },

  /** Days back to the earliest day on which the season can have begun. */
  getCropDurationForTransplantation(plotId) {
    const cycle = plotId ? cropOf(visiblePlot(this, plotId)) : undefined
    // Subtracts day numbers, not times, so the result is a count of whole days.
    const since = cycle ? dayNumber(Date.now()) - dayNumber(cycle.createdOn) : 0
    // The larger value wins, so a crop created 250 days ago can still have its start set to any
    // day since then.
    return { duration: Math.max(180, since) }
  },

  saveTransplantationDate({ plotId, transplantedOn }) {
    const cycle = cropOf(managedPlot(this, plotId)) ?? this.fail('NO_CROP', 'plot_without_crop_error')
    moveSeasonStart(this, cycle, transplantedOn)
  },

  endSeasonWithGivenEndDate(plotId, end) {
    this.need('MANAGE_FARM', 'ADD_FARM', 'ADD_FARM_EXPENSE')
    // Passes the id on, because harvest reads the plot again once the season has ended and
    // attaches that row to its note.
    harvest(this, ownPlot(this, plotId)._id, end)
  },
}
