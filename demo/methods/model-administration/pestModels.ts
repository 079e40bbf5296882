/*
 * Lets staff read, create and edit pest models, whose rows are keyed by pest identifier. An edit
 * of values goes through `changeOf`, which cuts the sent data down to what may change or refuses
 * it, then `noteEdit`, which logs the differences, and then the update. Creation checks its
 * numbers with the same `picked`, but answers bad entries with a result of false instead of an
 * error. A model's name and description are keys; their wording is kept in `pestModelTexts` and
 * sent along as `updatedLocale`.
 */
import type {
  ModelAdministrationMethods,
  PestModelEdit,
  PestModelRecord,
} from '../../../src/features/staff/model-administration/backend'
import { PEST_TYPES } from '../../../src/features/staff/model-administration/backend'
import { thresholds, weights } from '../../../src/features/staff/model-administration/models/parameters'
import type { Caller } from '../../protocol/caller'
import { storedFile } from '../../uploads/store'
import { cropKind, cropTexts, noteChange, type PestModelRow, pestModels, pestModelTexts } from '../../world'
import type { Handlers } from '../handlers'

type Methods = 'getPestModel' | 'getPestModelLists' | 'submitPestModel' | 'saveEditedPestModel'

/**
 * A key without a stored text is sent as an empty string, so it is still present. Models that
 * share a key share one entry.
 */
const textsOf = (models: PestModelRow[]) => [
  {
    _id: 'en',
    lang: Object.fromEntries(
      models
        .flatMap(({ name, description }) => [name, description])
        .map((key) => [key, pestModelTexts.get(key)?.text ?? '']),
    ),
  },
]

/**
 * Takes the listed keys out of `given`, or returns undefined as soon as one is missing, not a
 * number or out of range, so callers never get half a set. Both limits are allowed: between 0 and
 * 100, 100 passes and 100.5 does not. Other keys are dropped, and null counts as an empty object.
 */
const picked = <Key extends string>(rows: readonly { key: Key; min: number; max: number }[], given: unknown) => {
  const values = (given ?? {}) as Record<string, unknown>
  const isWhole = rows.every(({ key, min, max }) => {
    const value = values[key]
    return typeof value === 'number' && value >= min && value <= max
  })
  return isWhole ? (Object.fromEntries(rows.map(({ key }) => [key, values[key]])) as Record<Key, number>) : undefined
}

const refuse = (caller: Caller): never => caller.fail(400, 'Please check the entries')

/** What an edit may change, and nothing else of what was sent. */
function changeOf(caller: Caller, model: PestModelRecord, data: PestModelEdit): Partial<PestModelRecord> {
  // The presence of `sensors` decides which kind of edit this is. Sensors and weights must then
  // both be complete, and an interval or images sent with them are ignored.
  if ('sensors' in data) {
    const sensors = picked(thresholds, data.sensors)
    const weightage = picked(weights, data.weightage)
    return sensors && weightage ? { sensors, weightage } : refuse(caller)
  }
  if (!('defaultMonitoringInterval' in data)) return refuse(caller)
  const { defaultMonitoringInterval, images = model.images } = data
  // Images the model already has may stay without being looked up in the store; only new addresses
  // must belong to a stored file.
  const held = new Set(model.images.map(({ url }) => url))
  const areOurs = images.length && images.length <= 5 && images.every(({ url }) => held.has(url) || storedFile(url))
  // An empty list of images gives 0 and is refused, so a model keeps one to five. An interval of 0
  // is accepted.
  if (!areOurs || !Number.isInteger(defaultMonitoringInterval) || defaultMonitoringInterval < 0) return refuse(caller)
  return { defaultMonitoringInterval, images: images.map(({ url }) => ({ url })) }
}

/** The log names what was moved, with the values before and after. */
function noteEdit(caller: Caller, before: PestModelRow, after: Partial<PestModelRecord>) {
  const model = { name: before.pestIdentifier, crop: cropKind(before.cropIdentifier)?.crop }
  const blocks = [
    ['DISEASE_PEST_V2_MODEL_SENSORS_UPDATE', before.sensors, after.sensors],
    ['DISEASE_PEST_V2_MODEL_WEIGHTAGE_UPDATE', before.weightage, after.weightage],
  ] as const
  for (const [type, oldValue, newValue] of blocks) {
    const old: Record<string, number> = { ...oldValue }
    // With `{ a: 1, b: 2 }` before and `{ a: 1, b: 3 }` after, this gives `['b']`. An edit without
    // this block gives an empty list, and so no log entry.
    const changedParams = Object.entries(newValue ?? {}).flatMap(([key, value]) => (value === old[key] ? [] : [key]))
    const change = { ...model, changedParams, oldValue, newValue }
    if (changedParams.length) noteChange(caller, type, { _id: before.pestIdentifier }, change)
  }
  const [oldValue, newValue] = [before.defaultMonitoringInterval, after.defaultMonitoringInterval]
  // Compared with undefined and not tested for truth, so that a change to 0 is logged as well.
  if (newValue !== undefined && newValue !== oldValue)
    noteChange(
      caller,
      'DISEASE_PEST_V2_MODEL_PMI_UPDATE',
      { _id: before.pestIdentifier },
      { ...model, oldValue, newValue },
    )
}

export const pestModelAdministration: Handlers<Pick<ModelAdministrationMethods, Methods>> = {
  getPestModel(pestIdentifier) {
    this.need('VIEW_CROP_V2_INFO_MGMT', 'ADD_CROP_V2_INFO_MGMT')
    const model = pestModels.get(pestIdentifier)
    return { model, updatedLocale: model ? [...textsOf([model]), ...cropTexts(model.cropIdentifier)] : [] }
  },

  getPestModelLists({ cropIdentifier }) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT', 'ADD_CROP_V2_INFO_MGMT')
    const models = pestModels.find((model) => model.cropIdentifier === cropIdentifier)
    return {
      pests: models.map(({ _id, pestIdentifier, name, description, pestCategory, images, genericSprayUploaded }) => ({
        _id,
        pestIdentifier,
        name,
        description,
        pestCategory,
        images,
        genericSprayUploaded,
      })),
      updatedLocale: [...textsOf(models), ...cropTexts(cropIdentifier)],
    }
  },

  submitPestModel(given) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    const { pestIdentifier, cropIdentifier, name, description, pestCategory, images, defaultMonitoringInterval } = given
    if (pestModels.get(pestIdentifier)) return { result: false, message: 'This model exists already.' }
    const sensors = picked(thresholds, given.sensors)
    const weightage = picked(weights, given.weightage)
    const isWhole =
      typeof pestIdentifier === 'string' &&
      cropKind(cropIdentifier) &&
      PEST_TYPES.includes(pestCategory) &&
      images.length
    if (!isWhole || !sensors || !weightage || !images.every(({ url }) => storedFile(url)))
      return { result: false, message: 'Please check the entries.' }
    // Texts are written only after the checks above, so a refused model leaves none behind.
    // Entries for keys other than this model's name and description are skipped.
    for (const { key, value } of given.localisation)
      if (key === name || key === description) pestModelTexts.insert({ _id: key, text: String(value) })
    // The row is built field by field, so extra fields in `given` are not stored, and
    // `genericSprayUploaded` starts as false whatever was sent.
    pestModels.insert({
      _id: pestIdentifier,
      pestIdentifier,
      cropIdentifier,
      name,
      description,
      pestCategory,
      images: images.map(({ url }) => ({ url })),
      defaultMonitoringInterval,
      genericSprayUploaded: false,
      sensors,
      weightage,
    })
    const change = { name: pestIdentifier, crop: cropKind(cropIdentifier)?.crop }
    noteChange(this, 'DISEASE_MODEL_CREATION', { _id: pestIdentifier }, change)
    return { result: true }
  },

  saveEditedPestModel({ data, pestIdentifier }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    const model = pestModels.get(pestIdentifier) ?? this.fail(404, 'This model is no longer there.')
    // An edit marked with `localeUpdate` changes a text instead of the row, and only the one
    // behind this model's description; any other key is refused.
    if (!('localeUpdate' in data)) {
      const change = changeOf(this, model, data)
      // Logged before the update, since the comparison needs `model` with its former values.
      noteEdit(this, model, change)
      pestModels.update(model._id, change)
    } else if (data.key === model.description) pestModelTexts.insert({ _id: data.key, text: String(data.value) })
    else refuse(this)
  },
}
