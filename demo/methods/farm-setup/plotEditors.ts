/*
 * Applies single edits to a plot or to its running season. Each edit checks its right and its
 * input before it writes. Season edits go through ownCycle, which takes the plot from the season
 * itself, so the plot id sent along is ignored. Plot edits resolve the plot with ownPlot.
 */
import type { PlotEditorMethods } from '../../../src/features/growers/farm-setup/editors/backend'
import { crops, ownPlot, plots, setSoil, totalGDD, visibleCrop } from '../../world'
import type { Caller } from '../../protocol/caller'
import type { Handlers } from '../handlers'
import { isDripSystem } from '../shared/drip'
import { moveSeasonStart, noteGDD } from '../shared/seasonNotes'

/** The running season, on a plot of the caller's own customer. */
function ownCycle(caller: Caller, cropId: string) {
  const cycle = visibleCrop(caller, cropId)
  // Called for its check alone: visibleCrop may show a season to people who do not own the plot,
  // and they must not edit it.
  ownPlot(caller, cycle.plotId)
  return cycle
}

export const plotEditors: Handlers<PlotEditorMethods> = {
  getCurrentTotalGDD(_plotId, cropId) {
    return totalGDD(ownCycle(this, cropId))
  },

  saveUpdatedGDD(_plotId, cropId, increment) {
    this.need('UPDATE_PLOT_GDD_TRANSPLANTATION_DATE')
    const cycle = ownCycle(this, cropId)
    const { _id, gddCorrection = 0 } = cycle
    // Written as a negated comparison so that NaN and undefined are refused too; `increment <= 0`
    // would let them through.
    if (!(increment > 0)) this.fail(400, 'something_went_wrong')
    noteGDD(this, cycle, increment)
    // Corrections add up, with a missing one counting as 0: 40 already stored and an increment of
    // 15 give 55.
    crops.update(_id, { gddCorrection: gddCorrection + increment })
  },

  updateTransplantationDate(cropId, day) {
    this.need('UPDATE_PLOT_GDD_TRANSPLANTATION_DATE')
    moveSeasonStart(this, ownCycle(this, cropId), day)
  },

  updateSoilTypeOfPlot(plotId, soil) {
    this.need('MANAGE_FARM')
    setSoil(ownPlot(this, plotId)._id, soil?.identifier)
  },

  updateCultivationTypeOfPlot(plotId, cultivationType) {
    this.need('MANAGE_FARM')
    if (!['OPEN_CULTIVATION', 'PROTECTED_CULTIVATION'].includes(cultivationType)) this.fail(400, 'something_went_wrong')
    plots.update(ownPlot(this, plotId)._id, { cultivationType })
  },

  updateCropV2IrrigationDripTimeForPlot(plotId, dripTime) {
    this.need('CROP_V2_IRRIGATION_EDIT_DRIP_TIME')
    // Accepts whole numbers from 1 upwards; 0, 2.5 and '3' are refused.
    if (!Number.isInteger(dripTime) || dripTime < 1) this.fail(400, 'something_went_wrong')
    plots.update(ownPlot(this, plotId)._id, { dripTime })
  },

  updateCropV2IrrigationDripDetailsForPlot(plotId, details) {
    this.need('CROP_V2_IRRIGATION_EDIT_DRIP_DETAILS')
    if (!isDripSystem(details)) this.fail(400, 'drip_details_incomplete_error')
    // Picks the known fields, so that extra ones in the request are not stored.
    const { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate } = details
    plots.update(ownPlot(this, plotId)._id, {
      dripDetails: { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate },
    })
  },
}
