import type { PlaceName } from '../land/places'
import { spellsBetween, type RainSpell } from './weather'

type RainWord = 'low' | 'medium' | 'high'

/** From how many mm on a rain is told, and how sure it is then in words and in %. */
const scale: [mm: number, percent: number, word?: RainWord][] = [
  [0, 0],
  [3, 30, 'low'],
  [5, 50, 'medium'],
  [8, 85, 'high'],
  [50, 99, 'high'],
]

/** How sure a rain of so many mm is; nothing where it is too little to be told. */
export const rainWord = (mm: number): RainWord | undefined => scale.findLast(([from]) => mm >= from)?.[2]

/** The same in %. Clouds alone bring no rain. */
export function chanceOfRain(mm: number, cloud: number) {
  const next = scale.findIndex(([from]) => mm < from)
  if (next < 0) return scale.at(-1)![1]
  const [[from, least], [to, most]] = [scale[next - 1]!, scale[next]!]
  const percent = Math.floor(least + ((most - least) * (mm - from)) / (to - from))
  return next > 1 ? percent : Math.max(percent, Math.round(Math.min(28, cloud / 4)))
}

/** What every page tells of rain in some hours: the heaviest that falls in them, if it is worth telling. */
export const rainExpected = (place: PlaceName, from: Date | number, to: Date | number): RainSpell | undefined =>
  spellsBetween(place, from, to)
    .filter(({ mm }) => rainWord(mm))
    .toSorted((a, b) => b.mm - a.mm)[0]
