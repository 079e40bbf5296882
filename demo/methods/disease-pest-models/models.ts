/*
 * Answers the counts, lists and changes for disease and pest models, with one trio of handlers for
 * each kind. The handlers only pick the kind and check rights; the catalogue and applyModel do the
 * work. Counts fall back to an empty object where the caller may not see the models, while the
 * lists and changes fail with an error.
 */
import type { DiseasePestModelMethods } from '../../../src/features/growers/disease-pest-models/backend'
import type { Handlers } from '../handlers'
import { applyModel, plotsOf } from './applying'
import { appliedRecords, countsOf, cropsWith, diseasesByCrop, pestsByCrop, seesModels } from './catalogue'

type Methods =
  | 'getCountsPredictionModel'
  | 'getCropDiseasePredictionModel'
  | 'applyDieaseasePredictionToPlot'
  | 'getCountsPestPredictionModel'
  | 'getCropPestDetectionModel'
  | 'applyPestDetectionToPlot'

export const diseaseAndPestModels: Handlers<Pick<DiseasePestModelMethods, Methods>> = {
  getCountsPredictionModel() {
    const user = this.signedIn()
    return seesModels(this, 'disease') ? countsOf(cropsWith('disease', user), appliedRecords(user)) : {}
  },

  getCropDiseasePredictionModel(crop) {
    const found = diseasesByCrop(this.need('VIEW_FARM')).find(({ identifier }) => identifier === crop)
    return found ?? this.fail(404, 'models_unknown_error')
  },

  // The plots before are read from the world at the time of the call, so plotIds must be the full
  // wanted set: a plot left out loses the model.
  applyDieaseasePredictionToPlot(model, plotIds) {
    return applyModel(this, 'disease', model.identifier, plotsOf(this, model.identifier), plotIds)
  },

  getCountsPestPredictionModel() {
    const user = this.signedIn()
    return seesModels(this, 'pest') ? countsOf(cropsWith('pest', user), appliedRecords(user)) : {}
  },

  getCropPestDetectionModel(crop) {
    // Crops match by the identifier from cropsWith, which for pests is CHILI and not CHILLI.
    const found = pestsByCrop(this.need('VIEW_FARM')).find(({ identifier }) => identifier === crop)
    return found ?? this.fail(404, 'models_unknown_error')
  },

  applyPestDetectionToPlot(model, plotIds) {
    return applyModel(this, 'pest', model.identifier, plotsOf(this, model.identifier), plotIds)
  },
}
