/*
 * Answers a grower's plot list: leaving a shared plot, favourites, choices of farms and plots, and
 * news of crops that entered another stage. Handlers take the user from the caller and narrow down
 * the plots or farms that the world helpers return for that user. Stage news is worked out afresh
 * on each request. Only the ids already seen are kept, in an in-memory set that the reading and
 * the marking handler share, so both must derive the same id for the same change.
 */
import type { CropStageChangeRecord, PlotListMoreMethods } from '../../../src/features/growers/plot-list/backend'
import type { PlotRecord, User } from '../../../src/backend/records'
import {
  cropOf,
  dayNumber,
  devices,
  ownFarm,
  ownFarms,
  ownPlot,
  ownPlots,
  plotRecord,
  type PlotRow,
  sharedPlots,
  sharePlot,
  stagesOf,
  toggleFavourite,
  totalGDD,
} from '../../world'
import type { Handlers } from '../handlers'

/** Stage changes that a user has seen. */
const seen = new Set<string>()

/**
 * Keeps the last 12 bytes of long text, so the stage index at its end always counts, and fills
 * short text with zeros: "7" becomes 37 and 22 zeros.
 */
const hexOf = (text: string) => Buffer.from(text).toString('hex').padEnd(24, '0').slice(-24)

const hasDevice = ({ _id }: PlotRow, type?: string) =>
  devices.find((device) => device.plotId === _id && (!type || device.deviceType === type)).length > 0

const withMark = (user: User, plot: PlotRow): PlotRecord => ({
  ...plotRecord(plot),
  isFavourited: plot.favouriteOf.includes(user._id),
})

/** The crop's last step into another stage, for crops that are not far into it. */
function stageChange(user: User, plot: PlotRow): CropStageChangeRecord[] {
  const cycle = cropOf(plot)
  if (!cycle || !hasDevice(plot)) return []
  const stages = stagesOf(cycle)
  const gdd = totalGDD(cycle)
  // The index is -1 before any stage has started and 0 in the first one. Either way there is no
  // stage before it, so no change is reported.
  const at = stages.findLastIndex(({ stageStartGDD }) => stageStartGDD <= gdd)
  const [before, stage] = [stages[at - 1], stages[at]]
  // Only the first fifth of a stage counts as news: for a stage from 100 to 200, a total of 120
  // still reports the change and 121 does not.
  if (!before || !stage || gdd > stage.stageStartGDD + (stage.stageEndGDD - stage.stageStartGDD) / 5) return []
  return [
    {
      _id: hexOf(`${user._id}${plot._id}${at}`),
      plotId: plot._id,
      plotName: plot.name,
      cropIdentifier: cycle.crop.cropIdentifier,
      previousStage: before.stageName,
      currentStage: stage.stageName,
      days: dayNumber(Date.now()) - dayNumber(cycle.transplantedOn ?? cycle.createdOn),
    },
  ]
}

export const plotListMore: Handlers<PlotListMoreMethods> = {
  removeSharedPlotForUser(plotId) {
    const user = this.signedIn()
    const plot = sharedPlots(user).find(({ _id }) => _id === plotId)
    if (!plot) return this.fail(404, 'plot_not_accessible_error')
    sharePlot(
      plotId,
      plot.sharedWith.filter((id) => id !== user._id),
    )
  },

  /** What one celebrates is one's own: staff only look. */
  getCropStageGrowthChangeData() {
    const user = this.signedIn()
    if (this.may('MANAGE_CUSTOMER', 'VIEW_CUSTOMER')) return []
    // Seen changes are dropped before the cut to two, so marking two as seen lets the next two
    // appear.
    return ownPlots(user)
      .flatMap((plot) => stageChange(user, plot))
      .filter(({ _id }) => !seen.has(_id))
      .slice(0, 2)
  },

  updateCropStageGrowthChangeData(ids) {
    const user = this.signedIn()
    const own = ownPlots(user).flatMap((plot) => stageChange(user, plot))
    // Ids that match no current change of the user's own plots are skipped silently, so the set
    // cannot fill up with arbitrary text.
    for (const id of ids) if (own.some(({ _id }) => _id === String(id))) seen.add(String(id))
  },

  getCustomerMainUnitFarms() {
    const user = this.signedIn()
    return [
      ...new Set(
        ownPlots(user)
          .filter((plot) => hasDevice(plot, 'GSM_GATEWAY'))
          .map(({ farmId }) => farmId),
      ),
    ]
  },

  getAllFavouritePlots() {
    const user = this.signedIn()
    return ownPlots(user)
      .filter((plot) => plot.favouriteOf.includes(user._id))
      .map((plot) => withMark(user, plot))
  },

  getFarmsForEnterPrise() {
    return ownFarms(this.signedIn()).map(({ _id, name }) => ({ _id, name }))
  },

  getPlotsForFarmEnterPrise(farmId) {
    const user = this.signedIn()
    const farm = ownFarm(this, farmId)
    return ownPlots(user)
      .filter((plot) => plot.farmId === farm._id)
      .map((plot) => withMark(user, plot))
  },

  atLeastOneOfCustomerPlotsHasDeviceAttached() {
    return ownPlots(this.signedIn()).some((plot) => hasDevice(plot))
  },

  toggleFavourite(plotId) {
    toggleFavourite(this.signedIn()._id, ownPlot(this, plotId)._id)
  },
}
