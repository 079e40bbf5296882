import type {
  AppliedModelRecord,
  CropDiseasesRecord,
  CropPestsRecord,
  PredictionModelRecord,
} from '../../../src/features/growers/disease-pest-models/backend'
import type { User } from '../../../src/backend/records'
import type { Caller } from '../../protocol/caller'
import {
  customers,
  descriptionOf,
  languageOf,
  ownCropModels,
  ownPlot,
  ownPlots,
  picturesOf,
  plots,
  plotsByModel,
  type PlotRow,
  riskModel,
  riskModels,
  type RiskModel,
  sensorsOn,
  trackedPests,
} from '../../world'
import { textIn } from '../shared/textTables'

export type Kind = RiskModel['kind']
type Lang = Parameters<typeof textIn>[0]

const langOf = (user: User) => languageOf(user) as Lang
const nameOf = (identifier: string, lang: Lang) =>
  textIn(lang, `risk_dial_${identifier}`) || textIn('en', `risk_dial_${identifier}`) || identifier

const sensorsFor = (model: RiskModel) => (model.soilBorne ? ['SOIL_B'] : ['TC', 'HUM'])

/** A model as growers read of it. Of some troubles there is a single picture. */
function modelRecord(model: RiskModel, lang: Lang): PredictionModelRecord {
  const pictures = picturesOf(model.identifier, lang)
  return {
    identifier: model.identifier,
    name: nameOf(model.identifier, lang),
    desc: descriptionOf(model, lang),
    img: model.soilBorne ? pictures[0]!.url : pictures,
    requiredSensors: sensorsFor(model),
    ...(model.soilBorne && { requiredPlotDataPoints: { SOIL_TYPE: true } }),
  }
}

/** Crops that have models of a kind, under the names that addresses know. */
export function cropsWith(kind: Kind, user: User) {
  const found = riskModels.filter((model) => model.kind === kind)
  return [...new Set(found.map(({ crop }) => crop))].map((cropIdentifier) => {
    const code = cropIdentifier.replace('KIRVO_CROP_', '')
    return {
      _id: `${kind}-models-${code}`,
      identifier: kind === 'pest' && code === 'CHILLI' ? 'CHILI' : code,
      cropIdentifier,
      name: nameOf(cropIdentifier, langOf(user)),
      models: found.filter(({ crop }) => crop === cropIdentifier),
    }
  })
}

const bought = { disease: 'ENABLE_DISEASE_PREDICTION', pest: 'ENABLE_PEST_PREDICTION' } as const

/** Who has not bought the models, or may not see the farm, finds none. */
export const seesModels = (caller: Caller, kind: Kind) =>
  caller.may('VIEW_FARM') && !!customers.get(caller.signedIn().customer)?.entitlements?.includes(bought[kind])

export const diseasesByCrop = (user: User): CropDiseasesRecord[] =>
  cropsWith('disease', user).map(({ models, ...crop }) => ({
    ...crop,
    disease: models.map((model) => modelRecord(model, langOf(user))),
  }))

export const pestsByCrop = (user: User): CropPestsRecord[] =>
  cropsWith('pest', user).map(({ models, ...crop }) => ({
    ...crop,
    pest: models.map((model) => modelRecord(model, langOf(user))),
  }))

/** The service follows the growth of the same pests, under names of their own. */
export const trackedByService = (user: User): CropPestsRecord[] =>
  pestsByCrop(user).map((crop) => ({
    ...crop,
    _id: `tracked-${crop.identifier}`,
    pest: crop.pest.map(({ identifier, name, desc, img }) => ({ identifier: `GROWTH_${identifier}`, name, desc, img })),
  }))

export const trackedByCustomer = ({ customer }: User): CropPestsRecord[] =>
  ownCropModels
    .find((model) => model.customer === customer)
    .map(({ customer: _customer, ...model }) => ({
      ...model,
      pest: model.pest.map(({ identifier, name, desc, img }) => ({ identifier, name, desc, img })),
    }))

/** Where the customer's models run: one record for each that runs somewhere. */
export const appliedRecords = ({ customer }: User): AppliedModelRecord[] =>
  [...plotsByModel(customer ?? '')].map(([identifier, periods]) => {
    const ids = (byHand: boolean) => periods.filter((one) => !!one.byHand === byHand).map(({ plot }) => plot)
    return {
      _id: `applied-${customer}-${identifier}`,
      identifier,
      plots: periods.map(({ plot }) => plot),
      manuallyAppliedPlots: ids(true),
      automationAppliedPlots: ids(false),
    }
  })

export const trackedRecords = ({ customer }: User): AppliedModelRecord[] =>
  trackedPests
    .find((row) => row.customer === customer)
    .map(({ _id, identifier, plots }) => ({ _id, identifier, plots }))

/** How many of each crop's models run somewhere. */
export function countsOf(
  crops: { identifier: string; models: { identifier: string }[] }[],
  applied: AppliedModelRecord[],
) {
  const running = new Set(applied.filter((record) => record.plots.length).map(({ identifier }) => identifier))
  return Object.fromEntries(
    crops.map(({ identifier, models }) => [identifier, models.filter((model) => running.has(model.identifier)).length]),
  )
}

/** Of the plots on which they run, those that the user sees. */
export function namesOf(user: User, records: AppliedModelRecord[]) {
  const ids = new Set(records.flatMap((record) => record.plots))
  return ownPlots(user).flatMap(({ _id, name }) => (ids.has(_id) ? [{ _id, name }] : []))
}

/** What a choice of plots changes. It runs already where the caller may see nothing: only changes are the caller's. */
export function changes(caller: Caller, before: string[], chosen: string[]) {
  const wanted = new Set(chosen.map(String))
  const pick = (ids: Iterable<string>, other: Iterable<string>) => {
    const known = new Set(other)
    return [...ids].filter((id) => !known.has(id)).map((id) => ownPlot(caller, id))
  }
  return {
    added: pick(wanted, before),
    removed: pick(
      before.filter((id) => plots.get(id)),
      wanted,
    ),
  }
}

/** Whether a plot measures what the model has to know. */
export function canTake(plot: PlotRow, identifier: string) {
  const model = riskModel(identifier)
  const sensors = sensorsOn(plot._id)
  return sensors.size > 0 && (!model || sensorsFor(model).every((code) => sensors.has(code)))
}
