/*
 * Answers the risk dashboard's calls for one plot: which disease and pest models exist, are
 * required or applied, their present values, their daily history and their pictures. The three
 * calls about a plot first pass its id through visiblePlot with the caller, and the rest works on
 * the plot that returns. Models with traps are listed like others but get neither a value nor a
 * history.
 */
import type { AppliedRiskModel, CropRiskMethods, RiskMap } from '../../../src/features/growers/crop-risk/backend'
import {
  appliedModels,
  cropOf,
  DAY,
  dayNumber,
  picturesOf,
  type PlaceName,
  requiredModels,
  riskAt,
  riskHistory,
  riskModel,
  type RiskModel,
  riskModels,
  visiblePlot,
} from '../../world'
import type { Handlers } from '../handlers'

const ids = (models: RiskModel[]) => models.map(({ identifier }) => identifier)

/** "KIRVO_CROP_DRAGON_FRUIT" gives "Dragon Fruit". */
const cropName = (identifier: string) =>
  identifier
    .split('_')
    .slice(2)
    .map((word) => word[0] + word.slice(1).toLowerCase())
    .join(' ')

const applied = (models: RiskModel[]): AppliedRiskModel[] =>
  models.map(({ identifier, crop }) => ({ identifier, parentCrop: cropName(crop) }))

/** Without a trap nobody has counted the insects: the model has no value. */
const risksOf = (place: PlaceName, identifiers: string[]): RiskMap =>
  Object.fromEntries(
    identifiers.flatMap((identifier) => {
      // Unknown identifiers and trap models drop out of the map, while a known model without a
      // risk is sent as NO_RISK.
      const model = riskModel(identifier)
      return model && !model.needsTraps ? [[identifier, riskAt(place, model) ?? 'NO_RISK']] : []
    }),
  )

/**
 * In days, so that a whole leap year still fits.
 */
const LONGEST = 366

export const cropRisk: Handlers<CropRiskMethods> = {
  'dashboardV3.GetRiskModels'({ plotId, isSoilMoistureUnit }) {
    const plot = visiblePlot(this, plotId)
    const crop = cropOf(plot)?.crop.cropIdentifier
    // With isSoilMoistureUnit set, soil-borne models alone remain; otherwise both sorts pass.
    const of = (kind: RiskModel['kind']) => (model: RiskModel) =>
      model.kind === kind && (model.soilBorne || !isSoilMoistureUnit)
    // The order of the three lists matters, as the callers below take them apart by position: all,
    // required, applied.
    const lists = (kind: RiskModel['kind']) =>
      [
        riskModels.filter((model) => model.crop === crop).filter(of(kind)),
        requiredModels(plot).filter(of(kind)),
        appliedModels(plot).filter(of(kind)),
      ] as const
    const [allDiseases, requiredDiseases, appliedDiseases] = lists('disease')
    const [allPests, requiredPests, appliedPests] = lists('pest')
    return {
      diseaseModels: {
        allDiseaseModels: ids(allDiseases),
        requiredDiseaseModels: ids(requiredDiseases),
        appliedDiseaseModels: applied(appliedDiseases),
      },
      pestModels: {
        allPestModels: ids(allPests),
        requiredPestModels: ids(requiredPests),
        appliedPestModels: applied(appliedPests),
      },
    }
  },

  'dashboardV3.GetRiskValues'(wanted) {
    const { place } = visiblePlot(this, wanted.plotId)
    return {
      diseaseRiskMap: risksOf(place, wanted.diseaseModelsAppliedFromSupportedCrops),
      pestRiskMap: risksOf(place, wanted.pestModelsAppliedFromSupportedCrops),
    }
  },

  /** One point a day while the model was watched. */
  'dashboardV3.getDiseasePestModelDataForPlot'({ pestIdentifier, plotDetails, startDate, endDate }) {
    const plot = visiblePlot(this, plotDetails?._id)
    const model = riskModel(pestIdentifier)
    const from = Number(startDate)
    // An end in the future is cut to the present before the length is checked.
    const to = Math.min(Number(endDate), Date.now())
    // Written as a negation so that a date that gives NaN is refused too: NaN <= to is false.
    if (!(from <= to) || to - from > LONGEST * DAY) this.fail(400, 'Not a period of at most a year')
    if (!model || model.needsTraps || !appliedModels(plot).includes(model)) return []
    // The history is fetched by whole days, then trimmed to the exact times, with one second of
    // leeway at the end.
    return riskHistory(plot.place, model, dayNumber(from), dayNumber(to))
      .filter(({ createdOn }) => Number(createdOn) >= from && Number(createdOn) <= to + 1000)
      .map(({ createdOn, risk }) => ({ createdOn, risk: risk ?? 'NO_RISK' }))
  },

  'dashboardV3.getPestModelImages'(identifier) {
    this.signedIn()
    return { images: riskModel(identifier) ? picturesOf(identifier).map(({ url }) => ({ url })) : [] }
  },
}
