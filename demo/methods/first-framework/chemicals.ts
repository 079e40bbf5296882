/*
 * Lists the diseases and pests known for a crop and works out which sprays suit them. A model
 * covers a range of growth stages; groupsOf cuts that range into an early and a late group, and
 * both chemical lists are read from its result. Groups are computed on each call and not stored,
 * so their identifiers depend only on their position.
 */
import type {
  ChemicalMethods,
  ChemicalRecord,
  SprayGroupDetail,
} from '../../../src/features/staff/first-framework/backend'
import type { PropertyKeys } from '../../../src/features/staff/propertyKeys'
import { cropKind, productsFor, propertySets, riskModel, riskModels, stagesOf, type RiskModel } from '../../world'
import type { Handlers } from '../handlers'

const PHI = 7

/** "GRAPE_DOWNY_MILDEW" reads "Downy mildew". */
function nameOf({ identifier, crop }: RiskModel) {
  // For the crop KIRVO_CROP_GRAPE the second replace removes 'GRAPE_'. An identifier without these
  // parts passes through unchanged.
  const words = identifier
    .replace('PEST_', '')
    .replace(`${crop.replace('KIRVO_CROP_', '')}_`, '')
    .toLowerCase()
    .replaceAll('_', ' ')
  return words[0]!.toUpperCase() + words.slice(1)
}

/**
 * A run of other characters becomes one underscore: 'Neem oil' gives NEEM_OIL. The localization
 * below uses the same keys, so a chemicalName can be turned back into its readable name.
 */
const keyOf = (product: string) => product.toUpperCase().replace(/[^A-Z0-9]+/g, '_')

/** What helps early and late in the stages in which one watches a disease; some of it for organic farms only. */
function groupsOf(model: RiskModel, whose: PropertyKeys): SprayGroupDetail[] {
  // A pest that only traps count has no sprays of its own.
  if (model.needsTraps) return []
  const { inorganicSpray, organicSpray } = productsFor(model.identifier, whose)
  // The model's stages are a first and a last index, both included, hence the + 1: [1, 3] takes
  // three stages.
  const stages = stagesOf(whose).slice(model.stages[0], model.stages[1] + 1)
  // An odd stage goes to the early half: three stages split into two and one. A single stage
  // leaves the late half empty, and the filter below drops it, so only G1 remains.
  const middle = Math.ceil(stages.length / 2)
  const chemical = (name: string, days: number): ChemicalRecord => ({
    chemicalName: keyOf(name),
    preHarvestInterval: days,
  })
  const { optimalGDD } = cropKind(model.crop)!
  return [stages.slice(0, middle), stages.slice(middle)]
    .filter((part) => part.length)
    .map((part, at) => {
      const [gddMin, gddMax] = [part[0]!.stageStartGDD, part.at(-1)!.stageEndGDD]
      // With an optimalGDD of 12, a gddMin of 300 gives a datMin of 25. Only the first group has
      // an inorganic spray, which carries the PHI interval; the organic one has an interval of 0.
      return {
        group: `G${at + 1}`,
        gddMin,
        gddMax,
        datMin: Math.round(gddMin / optimalGDD),
        datMax: Math.round(gddMax / optimalGDD),
        INORGANIC: at ? [] : [chemical(inorganicSpray, PHI)],
        ORGANIC: [chemical(organicSpray, 0)],
        localization: { [keyOf(inorganicSpray)]: inorganicSpray, [keyOf(organicSpray)]: organicSpray },
      }
    })
}

export const chemicals: Handlers<ChemicalMethods> = {
  getDiseasePestModelList({ cropPropertyId }) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const set = propertySets.get(cropPropertyId)
    // An unknown set, or one without stages, gives an empty list.
    return riskModels
      .filter(({ crop }) => set?.stages && crop === set.cropIdentifier)
      .map((model) => ({ modelIdentifier: model.identifier, modelName: nameOf(model) }))
  },
  getModelNameFromIdentifier(identifier) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const model = riskModel(identifier)
    return model ? nameOf(model) : this.fail(404, 'Unknown disease or pest')
  },
  getModelChemicalList({ modelIdentifier, ...of }) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const model = riskModel(modelIdentifier)
    // An unknown model gives undefined here, whereas asking for its name fails with 404.
    return model && { stages: groupsOf(model, of).map(({ group, gddMin, gddMax }) => ({ group, gddMin, gddMax })) }
  },
  getModelGroupChemicalList({ modelIdentifier, groupIdentifier, ...of }) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const model = riskModel(modelIdentifier)
    return model && groupsOf(model, of).find(({ group }) => group === groupIdentifier)
  },
}
