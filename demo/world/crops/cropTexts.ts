import { cropNameTexts } from './cropNames'
import type { CropKind } from './crops'
import { cropKinds } from './crops'
import { enteredStageNames, stagesOf } from './stages'

interface Texts {
  _id: string
  lang: Record<string, string>
}

/** In the second framework a stage goes by a key. */
export const stageKey = (stageName: string) => stageName.toUpperCase().replace(/[^A-Z0-9]+/g, '_')

/** So do the ways in which a crop is grown. */
export const configurationKey = stageKey
const ways = ['Fresh fruit', 'Raisins', 'Export', 'Home market']

const names = ({ identifier, crop, varieties, seasons }: CropKind): [string, string][] => [
  [identifier, crop],
  ...varieties.map(({ identifier, variety }): [string, string] => [
    identifier,
    variety === 'default' ? 'Other variety' : variety,
  ]),
  ...stagesOf(identifier).map(({ stageName }): [string, string] => [stageKey(stageName), stageName]),
  ['DEFAULT', 'Any'],
  ...[...ways, 'Annual', ...seasons.map(({ name }) => name)].map((name): [string, string] => [
    configurationKey(name),
    name,
  ]),
]

/** Names of crops, varieties and stages of the second framework; one crop, or all. */
export function cropTexts(cropIdentifier?: string): Texts[] {
  const kinds = cropKinds.find(({ identifier }) => !cropIdentifier || identifier === cropIdentifier)
  const entered = enteredStageNames().map((name): [string, string] => [stageKey(name), name])
  const entries = [...entered, ...kinds.flatMap(names)]
  return [{ _id: 'en', lang: Object.fromEntries(entries) }, ...cropNameTexts(entries)]
}
