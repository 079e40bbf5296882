import { ago, DAY } from '../clock'
import { earlierFile, putInForce, rowsInForce, textSent } from '../knowledge/parses'
import { LANGUAGES } from '../languages'
import { cropNameTexts, nameIn } from './cropNames'
import type { CropKind } from './crops'
import { cropKinds, seasonStartOf } from './crops'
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
    variety === 'default' ? 'Other Variety' : variety,
  ]),
  ...stagesOf(identifier).map(({ stageName }): [string, string] => [stageKey(stageName), stageName]),
  ['DEFAULT', 'Any'],
  ...[...ways, 'Annual', ...seasons.map(({ name }) => name)].map((name): [string, string] => [
    configurationKey(name),
    name,
  ]),
]

export const FRAMEWORK_TEXTS = 'crop-texts'
putInForce(earlierFile(FRAMEWORK_TEXTS, 'crop-texts-2026', ago(12 * DAY)))

/** What staff have sent since: it stands over the rest. */
function textsOfStaff(): Texts[] {
  const rows = rowsInForce(FRAMEWORK_TEXTS).filter(({ KEY }) => !!KEY)
  if (!rows.length) return []
  const textsIn = (code: string) =>
    rows.flatMap((row): [string, string][] => (row[code.toUpperCase()] ? [[row.KEY!, row[code.toUpperCase()]!]] : []))
  return LANGUAGES.map((_id) => ({ _id, lang: Object.fromEntries(textsIn(_id)) }))
}

/** Names of crops, varieties and stages of the second framework; one crop, or all. */
export function cropTexts(cropIdentifier?: string): Texts[] {
  const kinds = cropKinds.find(({ identifier }) => !cropIdentifier || identifier === cropIdentifier)
  const entered = enteredStageNames().map((name): [string, string] => [stageKey(name), name])
  const entries = [...entered, ...kinds.flatMap(names)]
  return [{ _id: 'en', lang: Object.fromEntries(entries) }, ...cropNameTexts(entries), ...textsOfStaff()]
}

/** With what the season of a crop begins, in the middle of a sentence. */
export function seasonStartIn(language: string, cropIdentifier: string) {
  const name = seasonStartOf(cropIdentifier) ?? 'transplantation'
  const known = name.replace(/(^| )\S/g, (letter) => letter.toUpperCase())
  const own = nameIn(language, known)
  return textSent(FRAMEWORK_TEXTS, stageKey(name), language) ?? (own === known ? name : own)
}
