/*
 * Serves the models that staff keep, which have identifiers and texts of their own. Such a model
 * may point through watches to a risk model, and only through that link does it count as applied
 * or get switched on plots. Reads join the staff rows with the customer's applied records by
 * watches; a change translates the staff identifier into the watched one and hands over to
 * applyModel.
 */
import type { DiseasePestModelMethods } from '../../../src/features/growers/disease-pest-models/backend'
import {
  cropOf,
  cropTexts,
  descriptionOf,
  iconOf,
  LANGUAGES,
  ownFarms,
  ownPlots,
  pestModels,
  pestModelTexts,
  type PestModelRow,
  riskModel,
} from '../../world'
import type { Handlers } from '../handlers'
import { textIn } from '../shared/textTables'
import { applyModel } from './applying'
import { appliedRecords, changes, type Kind, namesOf } from './catalogue'

type Methods = 'getPestCount' | 'getPestInfo' | 'modalData' | 'applyPestV2ModelToPlot'

/**
 * The flag may come as a boolean or as text; whatever is not true or 'true' means pests.
 */
const kindOf = (isDisease: unknown): Kind => (isDisease === true || isDisease === 'true' ? 'disease' : 'pest')

/** The models that staff keep, under identifiers of their own. */
const modelsOf = (kind: Kind, crop?: string) =>
  pestModels.find(
    ({ pestCategory, cropIdentifier }) =>
      (pestCategory === 'INSECTS') === (kind === 'pest') && (!crop || cropIdentifier === crop),
  )

/** In English as staff wrote them; what they have added has no other texts. */
const modelTexts = (models: PestModelRow[]) =>
  LANGUAGES.map((_id) => ({
    _id,
    lang: Object.fromEntries(
      models.flatMap(({ name, description, watches }) => {
        // Without a watched risk model there is nothing to translate from, so such a model appears
        // in the English texts alone.
        const watched = riskModel(watches ?? '')
        if (_id !== 'en' && !watched) return []
        return _id === 'en'
          ? [name, description].map((key) => [key, pestModelTexts.get(key)?.text ?? ''])
          : [
              [name, textIn(_id, `risk_dial_${watches}`) ?? ''],
              [description, descriptionOf(watched!, _id)],
            ]
      }),
    ),
  }))

export const modelsV2: Handlers<Pick<DiseasePestModelMethods, Methods>> = {
  getPestCount(isDisease) {
    const user = this.signedIn()
    if (!this.may('VIEW_FARM')) return { cropList: [] }
    const models = modelsOf(kindOf(isDisease))
    // The set admits undefined only so that has accepts a missing watches; a model without one is
    // not counted as applied.
    const running = new Set<string | undefined>(appliedRecords(user).map(({ identifier }) => identifier))
    const crops = [...new Set(models.map(({ cropIdentifier }) => cropIdentifier))]
    return {
      cropList: crops.map((cropIdentifier) => {
        const own = models.filter((model) => model.cropIdentifier === cropIdentifier)
        return {
          cropIdentifier,
          iconUrl: iconOf(cropIdentifier),
          pestCount: own.length,
          appliedPestCount: own.filter(({ watches }) => running.has(watches)).length,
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
    const models = modelsOf(kindOf(isDisease), crop)
    const records = appliedRecords(user)
    // Models that run nowhere are dropped here, so they have no key at all in appliedPlots and
    // appliedPlotIds.
    const applied = models.flatMap(({ pestIdentifier, watches }) => {
      const record = records.find(({ identifier }) => identifier === watches)
      return record ? [{ pestIdentifier, record }] : []
    })
    // The names cover just the plots that this user sees, while the ids are the record's whole
    // list, so the two can differ in length.
    return {
      data: models.map(({ _id, pestIdentifier, name, description, images }) => ({
        id: _id,
        pestIdentifier,
        name,
        description,
        images,
      })),
      appliedPlots: Object.fromEntries(
        applied.map(({ pestIdentifier, record }) => [pestIdentifier, namesOf(user, [record]).map(({ name }) => name)]),
      ),
      appliedPlotIds: Object.fromEntries(applied.map(({ pestIdentifier, record }) => [pestIdentifier, record.plots])),
      updatedLocale: [...cropTexts(crop), ...modelTexts(models)],
    }
  },

  /** Only plots with this crop can take its models. */
  modalData(crop) {
    const user = this.need('VIEW_FARM')
    const growing = ownPlots(user).filter((plot) => cropOf(plot)?.crop.cropIdentifier === crop)
    // Farms without a plot of this crop are left out. Mind the fields: farmName carries the farm's
    // _id, and name its name.
    const farmData = ownFarms(user).flatMap(({ _id, name }) => {
      const plotInfo = growing
        .filter(({ farmId }) => farmId === _id)
        .map((plot) => ({ plotId: plot._id, plotName: plot.name, isActive: plot.isActive }))
      return plotInfo.length ? [{ farmName: _id, name, plotInfo }] : []
    })
    // With no farm left the answer is a message key in place of an empty list.
    return farmData.length ? { farmData } : { errorMessage: 'models_v2_no_plot_with_crop' }
  },

  /** Changes what the caller has changed since the plots were shown, and nothing else. */
  applyPestV2ModelToPlot({ pestIdentifier }, _crop, plotIds, plotIdsBefore) {
    const { watches, pestCategory } = pestModels.get(pestIdentifier) ?? this.fail(404, 'models_unknown_error')
    // Uses the same split as modelsOf: INSECTS are pests, all else diseases. applyModel fails if
    // the watched risk model is of the other kind.
    const kind = pestCategory === 'INSECTS' ? 'pest' : 'disease'
    // With before [a, b] and plotIds [b, c], a is removed, c is added and b is left alone. Without
    // a list before, each chosen plot counts as added and none is removed.
    const before = plotIdsBefore ?? []
    // What staff have added runs nowhere yet.
    if (!watches) return changes(this, before, plotIds).added.map(({ name }) => ({ name }))
    // What comes back are the refused plots, by name only.
    return applyModel(this, kind, watches, before, plotIds).map(({ name }) => ({ name }))
  },
}
