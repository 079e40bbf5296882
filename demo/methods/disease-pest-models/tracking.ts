/*
 * Keeps the pests whose growth a customer follows on its plots, and the crops and pests that
 * customers define themselves. The service's pests and the customer's own are joined wherever a
 * pest or crop is looked up, so both can be counted and applied alike. A crop has to be created
 * before a pest can be saved under it, and identifiers derived from the names decide what already
 * exists.
 */
import { randomUUID } from 'node:crypto'
import type { DiseasePestModelMethods } from '../../../src/features/growers/disease-pest-models/backend'
import { ownCropModels, trackedPests } from '../../world'
import type { Handlers } from '../handlers'
import { noteApplied } from './applying'
import {
  canTake,
  changes,
  countsOf,
  seesModels,
  trackedByCustomer,
  trackedByService,
  trackedRecords,
} from './catalogue'

type Methods = 'getPestsCountsPredictionModel' | 'applyPestPredictionToPlot' | 'createPestCropModel' | 'savePestModel'

/** A name as an address can hold it. */
const codeOf = (name: string) =>
  name
    .trim()
    .toUpperCase()
    .replace(/[\s/?#%\\]+/g, '_')
/**
 * Blank text counts as missing, and so does anything that is not a string.
 */
const isText = (value: unknown): value is string => typeof value === 'string' && !!value.trim()

export const pestTracking: Handlers<Pick<DiseasePestModelMethods, Methods>> = {
  getPestsCountsPredictionModel() {
    const user = this.signedIn()
    if (!seesModels(this, 'pest')) return {}
    const crops = [...trackedByService(user), ...trackedByCustomer(user)]
    return countsOf(
      crops.map(({ identifier, pest }) => ({ identifier, models: pest })),
      trackedRecords(user),
    )
  },

  applyPestPredictionToPlot({ identifier }, plotIds) {
    const user = this.need('MANAGE_FARM')
    // Only pests of the service or of this customer can be applied; another customer's fail as
    // unknown.
    const known = [...trackedByService(user), ...trackedByCustomer(user)].flatMap(({ pest }) => pest)
    if (!known.some((pest) => pest.identifier === identifier)) this.fail(404, 'models_unknown_error')
    // Customer and pest together form the key, so two customers who follow the same pest have
    // separate rows.
    const _id = `${user.customer}/${identifier}`
    const before = trackedPests.get(_id)?.plots ?? []
    const { added, removed } = changes(this, before, plotIds)
    // Where riskModel doesn't know the identifier, canTake asks only that the plot has some
    // sensor.
    const refused = added.filter((plot) => !canTake(plot, identifier))
    const taken = added.filter((plot) => !refused.includes(plot))
    const gone = new Set(removed.map((plot) => plot._id))
    // Starts from the earlier list, not from plotIds, so that refused plots don't get in. With
    // before [a, b], chosen [b, c, d] and d refused, the result is [b, c].
    const plots = [...before.filter((id) => !gone.has(id)), ...taken.map((plot) => plot._id)]
    trackedPests.insert({ _id, customer: user.customer!, identifier, plots })
    noteApplied(this, 'PEST_PREDICTION_APPLY', identifier, removed, taken)
    return refused.map(({ _id, name }) => ({ _id, name }))
  },

  createPestCropModel(name) {
    const user = this.need('VIEW_FARM')
    if (!isText(name)) this.fail(400, 'models_incomplete_error')
    // ' Red rose ' becomes RED_ROSE, so names that differ only in case or outer spaces count as
    // the same crop.
    const identifier = codeOf(name)
    const taken = [...trackedByService(user), ...trackedByCustomer(user)]
    if (taken.some((crop) => crop.identifier === identifier)) return 'Exist'
    ownCropModels.insert({ _id: randomUUID(), customer: user.customer!, identifier, name, pest: [] })
    return 'Created'
  },

  /** Whoever calls is the creator, whatever the record says. */
  savePestModel(pest, model, crop) {
    const user = this.need('VIEW_FARM')
    // The search is bound to the customer, so a crop of the same name elsewhere is not found.
    const own =
      ownCropModels.find((row) => row.customer === user.customer && row.identifier === crop)[0] ??
      this.fail(404, 'models_unknown_error')
    // Copies just the two known fields, so anything else sent with a threshold is not stored.
    const thresholds = (model?.thresholds ?? []).map(({ name, value }) => ({ name, value }))
    // The base temperature has to be text, such as '10', but threshold values finite numbers. The
    // length check is needed because every is true for an empty list.
    const isWhole =
      [pest?.name, pest?.desc, model?.baseTemperature].every(isText) &&
      thresholds.length > 0 &&
      thresholds.every(({ name, value }) => isText(name) && Number.isFinite(value))
    if (!isWhole) this.fail(400, 'models_incomplete_error')
    const { name, desc } = pest
    // The crop is part of the identifier, so pests of one name can exist under two crops.
    const identifier = `${crop}/${codeOf(name)}`
    if (own.pest.some((other) => other.identifier === identifier)) return 'Exist'
    const { baseTemperature } = model
    const added = {
      identifier,
      name,
      desc,
      img: '/pdd-default-icon.png',
      creator: user._id,
      baseTemperature,
      thresholds,
    }
    ownCropModels.update(own._id, { pest: [...own.pest, added] })
    return 'Created'
  },
}
