import { supportedCrops } from '@/features/growers/plot-visit'
import type { AppliedRiskModel, RiskLevel, RiskMap } from './backend'

export interface Disclaimer {
  /** Text key. */
  key: string
  /** Identifiers of models and crops; `riskName` has their names. */
  variables?: Record<string, string>
}

/** One dial. Without a value, or with a word that nobody knows, the risk is unknown. */
export interface RiskDialEntry {
  riskName: string
  riskValue?: RiskLevel
  disclaimer?: Disclaimer
}

/** Text key of a model that should have a value and has none. */
export const RISK_NOT_FOUND = 'risk_dial_risk_error_disclaimer'

export const isPest = (model: string) => model.includes('PEST')

const parentCropToIdentifier = (name: string) => `KIRVO_CROP_${name.toUpperCase().replaceAll(' ', '_')}`

/** Parts the models that are switched on for a plot by the crop they belong to. */
export function categorizeAppliedModels(cropIdentifier: string | undefined, applied: AppliedRiskModel[] = []) {
  const currentCrop: string[] = []
  const otherCrops: string[] = []
  const unsupportedCrops: string[] = []
  const cropOfModel: Record<string, string> = {}
  for (const model of applied) {
    if (!model?.identifier || !model.parentCrop) continue
    const crop = parentCropToIdentifier(model.parentCrop)
    if (crop === cropIdentifier) currentCrop.push(model.identifier)
    else if (supportedCrops.includes(crop)) {
      otherCrops.push(model.identifier)
      cropOfModel[model.identifier] = crop
    } else unsupportedCrops.push(model.identifier)
  }
  return { currentCrop, otherCrops, unsupportedCrops, cropOfModel }
}

/** From calm to threatening. */
export const LEVELS: readonly RiskLevel[] = ['NO_RISK', 'LOW', 'MEDIUM', 'HIGH']

interface Models {
  all?: string[]
  required?: string[]
  applied: Pick<ReturnType<typeof categorizeAppliedModels>, 'currentCrop' | 'otherCrops' | 'cropOfModel'>
  risks: RiskMap
}

/** The dials in their order: known risks first, those that matter now before the others. */
export function getFormattedRiskData({ all = [], required = [], applied, risks }: Models): RiskDialEntry[] {
  const levelOf = (model: string) => LEVELS.find((level) => level === risks[model])
  const notFound = [...applied.currentCrop, ...applied.otherCrops].filter((model) => !levelOf(model))
  const found = (models: string[]) => models.filter((model) => !notFound.includes(model))

  const current = found(applied.currentCrop)
  const needed = found(required)
  const entry = (riskName: string, key?: string, variables?: Record<string, string>): RiskDialEntry => ({
    riskName,
    ...(key && { disclaimer: { key, ...(variables && { variables }) } }),
  })
  const level = (dial: RiskDialEntry): RiskDialEntry => ({ ...dial, riskValue: levelOf(dial.riskName) })

  return [
    ...[...new Set(needed)].filter((model) => current.includes(model)).map((model) => level(entry(model))),
    ...current
      .filter((model) => !needed.includes(model))
      .map((model) => level(entry(model, 'risk_dial_applied_model_not_required_disclaimer', { modelName: model }))),
    ...found(applied.otherCrops).map((model) =>
      level(entry(model, 'risk_dial_other_crop_model_disclaimer', { cropName: applied.cropOfModel[model]! })),
    ),
    ...notFound.map((model) => entry(model, RISK_NOT_FOUND)),
    ...needed
      .filter((model) => !current.includes(model))
      .map((model) => entry(model, 'risk_dial_required_model_unapplied_disclaimer', { modelName: model })),
    ...found(all)
      .filter((model) => !needed.includes(model) && !current.includes(model))
      .map((model) => entry(model, 'risk_dial_model_not_recommended_disclaimer')),
  ]
}
