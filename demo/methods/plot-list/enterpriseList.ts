/*
 * Gives the enterprise plot list its farms, plots and favourites, narrowed to what the signed-in
 * user owns. Plots leave through withMark, which adds the user's own favourite mark to the plot's
 * record.
 */
import type { PlotRecord, User } from '../../../src/backend/records'
import type { EnterpriseListMethods } from '../../../src/features/growers/plot-list/backend'
import { devicesOf, ownFarm, ownFarms, ownPlot, ownPlots, plotRecord, type PlotRow, toggleFavourite } from '../../world'
import type { Handlers } from '../handlers'

/**
 * favouriteOf lists users, so the same plot can be marked for one and not for another.
 */
const withMark = (user: User, plot: PlotRow): PlotRecord => ({
  ...plotRecord(plot),
  isFavourited: plot.favouriteOf.includes(user._id),
})

export const enterpriseList: Handlers<EnterpriseListMethods> = {
  getCustomerMainUnitFarms() {
    const user = this.signedIn()
    // The Set merges farms that have several plots with a gateway.
    return [
      ...new Set(
        ownPlots(user)
          .filter((plot) => devicesOf(plot._id).some(({ deviceType }) => deviceType === 'GSM_GATEWAY'))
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
    return ownPlots(this.signedIn()).some((plot) => devicesOf(plot._id).length > 0)
  },

  toggleFavourite(plotId) {
    // The inner toggleFavourite is the imported function, not this method, and ownPlot looks the
    // plot up for the caller before it runs.
    toggleFavourite(this.signedIn()._id, ownPlot(this, plotId)._id)
  },
}
