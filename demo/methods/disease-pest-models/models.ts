import type { DiseasePestModelMethods } from '../../../src/features/disease-pest-models/backend'
import type { Handlers } from '../handlers'
import { applyModel, plotsOf } from './applying'
import { appliedRecords, countsOf, diseasesByCrop, pestsByCrop, seesModels } from './catalogue'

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
    if (!seesModels(this, 'disease')) return {}
    const crops = diseasesByCrop(user).map(({ identifier, disease }) => ({ identifier, models: disease }))
    return countsOf(crops, appliedRecords(user))
  },

  getCropDiseasePredictionModel(crop) {
    const found = diseasesByCrop(this.need('VIEW_FARM')).find(({ identifier }) => identifier === crop)
    return found ?? this.fail(404, 'models_unknown_error')
  },

  applyDieaseasePredictionToPlot(model, plotIds) {
    return applyModel(this, 'disease', model.identifier, plotsOf(this, model.identifier), plotIds)
  },

  getCountsPestPredictionModel() {
    const user = this.signedIn()
    if (!seesModels(this, 'pest')) return {}
    const crops = pestsByCrop(user).map(({ identifier, pest }) => ({ identifier, models: pest }))
    return countsOf(crops, appliedRecords(user))
  },

  getCropPestDetectionModel(crop) {
    const found = pestsByCrop(this.need('VIEW_FARM')).find(({ identifier }) => identifier === crop)
    return found ?? this.fail(404, 'models_unknown_error')
  },

  applyPestDetectionToPlot(model, plotIds) {
    return applyModel(this, 'pest', model.identifier, plotsOf(this, model.identifier), plotIds)
  },
}
