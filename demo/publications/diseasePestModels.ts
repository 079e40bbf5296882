/*
 * Feeds the disease and pest models by crop, and the places where the models of a crop run.
 * Callers who may not see a kind of model get empty lists instead of an error. The feeds of
 * applied models work in two steps: they gather the model identifiers of the crop, then keep the
 * records that carry one of them, and `withPlots` adds the names of the plots.
 */
import type {
  AppliedModelRecord,
  DiseasePestModelPublications,
} from '../../src/features/growers/disease-pest-models/backend'
import type { Caller } from '../protocol/caller'
import type { Feeds, Followed } from '../protocol/publication'
import { chosenModels, modelPeriods, ownCropModels, plots, trackedPests } from '../world'
import {
  appliedRecords,
  cropsWith,
  diseasesByCrop,
  type Kind,
  namesOf,
  pestsByCrop,
  seesModels,
  trackedByCustomer,
  trackedByService,
  trackedRecords,
} from '../methods/disease-pest-models/catalogue'

/**
 * Shared by the disease and pest detection feeds; tracked pests follow a list of their own.
 */
const applied = [chosenModels, modelPeriods, plots]

/** The models of a crop that run somewhere. */
const appliedOf = (caller: Caller, kind: Kind, crop: string) => () => {
  const user = caller.signedIn()
  if (!seesModels(caller, kind)) return []
  const models = cropsWith(kind, user).find(({ identifier }) => identifier === crop)?.models
  // A crop that is not found leaves `models` undefined, which makes an empty set, so no record
  // passes.
  const ids = new Set(models?.map(({ identifier }) => identifier))
  return appliedRecords(user).filter(({ identifier }) => ids.has(identifier))
}

/** Records of where models run, with the names of these plots. */
const withPlots = <Name extends string>(
  caller: Caller,
  collection: Name,
  tables: Followed[],
  records: () => AppliedModelRecord[],
) => [
  { collection, tables, documents: records },
  { collection: 'plot' as const, tables, documents: () => namesOf(caller.signedIn(), records()) },
]

/**
 * Only 'my-models' selects the customer's own models; any other word gives those of the service.
 */
const trackedOf = (caller: Caller, owner: string) => {
  const user = caller.signedIn()
  if (!seesModels(caller, 'pest')) return []
  return owner === 'my-models' ? trackedByCustomer(user) : trackedByService(user)
}

export const diseasePestModels: Feeds<DiseasePestModelPublications> = {
  getDiseasePredictionModel() {
    // The right is tested on each read. The list of tables is empty, so this feed names no table
    // whose changes it depends on.
    const documents = () => (seesModels(this, 'disease') ? diseasesByCrop(this.signedIn()) : [])
    return [{ collection: 'diseasePredictionModel', tables: [], documents }]
  },
  getDiseasePredictionModelAppliedToPlot1(crop) {
    // `appliedOf` returns a function here, so nothing is looked up until documents are wanted.
    // `withPlots` calls it once for the records and again for their plots.
    return withPlots(this, 'appliedDiseasePreidctionToPlot', applied, appliedOf(this, 'disease', crop))
  },
  getPestDetectionModel() {
    const documents = () => (seesModels(this, 'pest') ? pestsByCrop(this.signedIn()) : [])
    return [{ collection: 'pestDetectionModel', tables: [], documents }]
  },
  getPestDetectionModelAppliedToPlot1(crop) {
    return withPlots(this, 'appliedPestDetectionToPlot', applied, appliedOf(this, 'pest', crop))
  },
  getPestPredictionModel(owner) {
    return [{ collection: 'pestPredictionModel', tables: [ownCropModels], documents: () => trackedOf(this, owner) }]
  },
  getCropPestPredictionModel(crop, owner) {
    // Filters the crops of the chosen owner, so the outcome is the matching crops with their
    // pests, or an empty list.
    const documents = () => trackedOf(this, owner).filter(({ identifier }) => identifier === crop)
    return [{ collection: 'pestPredictionModel', tables: [ownCropModels], documents }]
  },
  getPestPredictionModelAppliedToPlot1(crop) {
    return withPlots(this, 'appliedPestPredictionToPlot', [trackedPests, plots], () => {
      const crops = [...trackedOf(this, 'kirvo-models'), ...trackedOf(this, 'my-models')]
      // A crop without pests, or one in neither list, ends as an empty set and thus without
      // records.
      const pests = crops.find(({ identifier }) => identifier === crop)?.pest ?? []
      const ids = new Set(pests.map(({ identifier }) => identifier))
      return trackedRecords(this.signedIn()).filter(({ identifier }) => ids.has(identifier))
    })
  },
}
