import { asNumber, withoutNoise } from '@/format'
import { weights, type Weight } from './parameters'

/** What is wrong with a typed value of a parameter. */
export function faultOfValue(typed: string, { min, max, unit }: { min: number; max: number; unit: string }) {
  const value = asNumber(typed)
  if (Number.isNaN(value)) return 'Enter a valid number'
  return value < min || value > max ? `Please enter a value between ${min}${unit} - ${max}${unit}` : undefined
}

/** Whether every weight is filled in and they make 100 in all. */
export const sumsToHundred = (typed: Record<Weight, string>) =>
  withoutNoise(weights.reduce((sum, { key }) => sum + asNumber(typed[key]), 0)) === 100

/** What staff see of the names that a model has in the backend. */
export const identifiersOf = (model: { pestIdentifier: string; name: string; description: string }) => [
  { name: 'Pest Identifier', value: model.pestIdentifier, code: true },
  { name: 'Pest Name Locale Key', value: model.name, code: true },
  { name: 'Pest Description Locale Key', value: model.description, code: true },
]

/** How a model is called: "GRAPE_FUNGAL_DOWNY_MILDEW", and the keys of its texts. */
export function identityOf(cropIdentifier: string, pestCategory: string, typedName: string) {
  const name = typedName.trim()
  if (!name || !pestCategory) return undefined
  const crop = cropIdentifier.replace('KIRVO_CROP_', '')
  const pestIdentifier = `${crop}_${pestCategory}_${name.replaceAll(' ', '_').toUpperCase()}`
  return {
    pestIdentifier,
    name: `PEST_${pestIdentifier}_NAME`,
    description: `PEST_${pestIdentifier}_DESCRIPTION`,
  }
}
