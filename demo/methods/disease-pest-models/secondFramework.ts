import type { DiseasePestModelMethods } from '../../../src/features/disease-pest-models/backend'
import {
  cropOf,
  cropTexts,
  descriptionOf,
  LANGUAGES,
  ownFarms,
  ownPlots,
  picturesOf,
  plots,
  riskModels,
  type RiskModel,
} from '../../world'
import type { Handlers } from '../handlers'
import { textIn } from '../shared/textTables'
import { applyModel } from './applying'
import { appliedRecords, type Kind, namesOf } from './catalogue'

type Methods = 'getPestCount' | 'getPestInfo' | 'modalData' | 'applyPestV2ModelToPlot'

const PREFIX = 'V2_'
/** The second framework has the same models under identifiers of its own. */
const idOf = ({ identifier }: Pick<RiskModel, 'identifier'>) => PREFIX + identifier
const nameKey = ({ identifier }: RiskModel) => `PEST_${identifier}_NAME`
const descriptionKey = ({ identifier }: RiskModel) => `PEST_${identifier}_DESCRIPTION`

const modelTexts = (models: RiskModel[]) =>
  LANGUAGES.map((_id) => ({
    _id,
    lang: Object.fromEntries(
      models.flatMap((model) => [
        [nameKey(model), textIn(_id, `risk_dial_${model.identifier}`) ?? ''],
        [descriptionKey(model), descriptionOf(model, _id)],
      ]),
    ),
  }))

const kindOf = (isDisease: unknown): Kind => (isDisease === true || isDisease === 'true' ? 'disease' : 'pest')

export const modelsV2: Handlers<Pick<DiseasePestModelMethods, Methods>> = {
  getPestCount(isDisease) {
    const user = this.signedIn()
    if (!this.may('VIEW_FARM')) return { cropList: [] }
    const models = riskModels.filter(({ kind }) => kind === kindOf(isDisease))
    const running = new Set(appliedRecords(user).map(({ identifier }) => identifier))
    const crops = [...new Set(models.map(({ crop }) => crop))]
    return {
      cropList: crops.map((cropIdentifier) => {
        const own = models.filter(({ crop }) => crop === cropIdentifier)
        return {
          cropIdentifier,
          iconUrl: `/crop-icons/${cropIdentifier.replace('KIRVO_CROP_', '')}.png`,
          pestCount: own.length,
          appliedPestCount: own.filter(({ identifier }) => running.has(identifier)).length,
        }
      }),
      updatedLocale: LANGUAGES.map((_id) => ({
        _id,
        lang: Object.fromEntries(crops.map((crop) => [crop, textIn(_id, `risk_dial_${crop}`) ?? ''])),
      })),
    }
  },

  getPestInfo(crop, isDisease) {
    const user = this.need('VIEW_FARM')
    const models = riskModels.filter((model) => model.crop === crop && model.kind === kindOf(isDisease))
    const applied = appliedRecords(user).filter((record) => models.some((m) => m.identifier === record.identifier))
    return {
      data: models.map((model) => ({
        id: `model-${idOf(model)}`,
        pestIdentifier: idOf(model),
        name: nameKey(model),
        description: descriptionKey(model),
        images: picturesOf(model.identifier).map(({ url }) => ({ url })),
      })),
      appliedPlots: Object.fromEntries(
        applied.map((record) => [idOf(record), namesOf([record]).map(({ name }) => name)]),
      ),
      appliedPlotIds: Object.fromEntries(applied.map((record) => [idOf(record), record.plots])),
      updatedLocale: [...cropTexts(crop), ...modelTexts(models)],
    }
  },

  /** Only plots with this crop can take its models. */
  modalData(crop) {
    const user = this.need('VIEW_FARM')
    const growing = ownPlots(user).filter((plot) => cropOf(plot)?.crop.cropIdentifier === crop)
    const farmData = ownFarms(user).flatMap(({ _id, name }) => {
      const plotInfo = growing
        .filter(({ farmId }) => farmId === _id)
        .map((plot) => ({ plotId: plot._id, plotName: plot.name, isActive: plot.isActive }))
      return plotInfo.length ? [{ farmName: _id, name, plotInfo }] : []
    })
    return farmData.length ? { farmData } : { errorMessage: 'models_v2_no_plot_with_crop' }
  },

  /** Changes what the caller has changed since the plots were shown, and nothing else. */
  applyPestV2ModelToPlot({ pestIdentifier }, _crop, plotIds, plotIdsBefore) {
    const identifier = String(pestIdentifier).replace(PREFIX, '')
    const kind = riskModels.find((model) => model.identifier === identifier)?.kind ?? 'pest'
    const before = (plotIdsBefore ?? []).filter((id) => plots.get(id))
    return applyModel(this, kind, identifier, before, plotIds).map(({ name }) => ({ name }))
  },
}
