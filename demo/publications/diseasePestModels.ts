import type { DiseasePestModelPublications } from '../../src/features/disease-pest-models/backend'
import type { Caller } from '../protocol/caller'
import type { Feeds } from '../protocol/publication'
import { chosenModels, modelPeriods, ownCropModels, plots, trackedPests } from '../world'
import {
  appliedRecords,
  diseasesByCrop,
  type Kind,
  namesOf,
  pestsByCrop,
  seesModels,
  trackedByCustomer,
  trackedByService,
  trackedRecords,
} from '../methods/disease-pest-models/catalogue'

const applied = [chosenModels, modelPeriods, plots]

/** The models of a crop that run somewhere. */
const appliedOf = (caller: Caller, kind: Kind, crop: string) => () => {
  const user = caller.signedIn()
  if (!seesModels(caller, kind)) return []
  const models =
    kind === 'disease'
      ? diseasesByCrop(user).find(({ identifier }) => identifier === crop)?.disease
      : pestsByCrop(user).find(({ identifier }) => identifier === crop)?.pest
  const ids = new Set(models?.map(({ identifier }) => identifier))
  return appliedRecords(user).filter(({ identifier }) => ids.has(identifier))
}

const trackedOf = (caller: Caller, owner: string) => {
  const user = caller.signedIn()
  if (!seesModels(caller, 'pest')) return []
  return owner === 'my-models' ? trackedByCustomer(user) : trackedByService(user)
}

export const diseasePestModels: Feeds<DiseasePestModelPublications> = {
  getDiseasePredictionModel() {
    const documents = () => (seesModels(this, 'disease') ? diseasesByCrop(this.signedIn()) : [])
    return [{ collection: 'diseasePredictionModel', tables: [], documents }]
  },
  getDiseasePredictionModelAppliedToPlot1(crop) {
    const records = appliedOf(this, 'disease', crop)
    return [
      { collection: 'appliedDiseasePreidctionToPlot', tables: applied, documents: records },
      { collection: 'plot', tables: applied, documents: () => namesOf(records()) },
    ]
  },
  getPestDetectionModel() {
    const documents = () => (seesModels(this, 'pest') ? pestsByCrop(this.signedIn()) : [])
    return [{ collection: 'pestDetectionModel', tables: [], documents }]
  },
  getPestDetectionModelAppliedToPlot1(crop) {
    const records = appliedOf(this, 'pest', crop)
    return [
      { collection: 'appliedPestDetectionToPlot', tables: applied, documents: records },
      { collection: 'plot', tables: applied, documents: () => namesOf(records()) },
    ]
  },
  getPestPredictionModel(owner) {
    return [{ collection: 'pestPredictionModel', tables: [ownCropModels], documents: () => trackedOf(this, owner) }]
  },
  getCropPestPredictionModel(crop, owner) {
    const documents = () => trackedOf(this, owner).filter(({ identifier }) => identifier === crop)
    return [{ collection: 'pestPredictionModel', tables: [ownCropModels], documents }]
  },
  getPestPredictionModelAppliedToPlot1(crop) {
    const records = () => {
      const crops = [...trackedOf(this, 'kirvo-models'), ...trackedOf(this, 'my-models')]
      const pests = crops.find(({ identifier }) => identifier === crop)?.pest ?? []
      const ids = new Set(pests.map(({ identifier }) => identifier))
      return trackedRecords(this.signedIn()).filter(({ identifier }) => ids.has(identifier))
    }
    return [
      { collection: 'appliedPestPredictionToPlot', tables: [trackedPests], documents: records },
      { collection: 'plot', tables: [trackedPests, plots], documents: () => namesOf(records()) },
    ]
  },
}
