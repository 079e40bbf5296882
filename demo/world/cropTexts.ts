/*
 * Builds the dictionaries that turn keys of crops, varieties, stages and ways of growing into
 * English and Hindi names. Each name is first paired with its key; the English dictionary takes
 * these pairs as they are, and the Hindi one translates the name of each pair.
 */
import type { CropKind } from './crops'
import { cropKinds } from './crops'
import { stagesOf } from './stages'

interface Texts {
  _id: string
  lang: Record<string, string>
}

/**
 * Looked up by the English name, not by the key, so the spelling must match exactly. A name that
 * is missing here gets an empty text.
 */
const hindi: Record<string, string> = {
  Apple: 'सेब',
  Banana: 'केला',
  Capsicum: 'शिमला मिर्च',
  Chilli: 'मिर्च',
  Grape: 'अंगूर',
  Guava: 'अमरूद',
  Mango: 'आम',
  Onion: 'प्याज',
  Pomegranate: 'अनार',
  Potato: 'आलू',
  Tomato: 'टमाटर',
  Pruning: 'छँटाई',
  'Bud Burst': 'कली फूटना',
  Flowering: 'फूल आना',
  'Fruit Setting': 'फल बनना',
  'Fruit Set': 'फल बनना',
  'Pea Size': 'मटर आकार',
  'Berry Touch': 'दाने मिलना',
  Veraison: 'रंग बदलना',
  'Fruit Development': 'फल बढ़ना',
  'Vegetative Growth': 'पौधे की बढ़त',
  Harvesting: 'तुड़ाई',
  'Fresh fruit': 'ताज़े फल',
  'Other variety': 'दूसरी किस्म',
  Raisins: 'किशमिश',
  Export: 'निर्यात',
  'Home market': 'स्थानीय बाज़ार',
  Annual: 'सालाना',
  'Forward pruning': 'आगे की छँटाई',
  'Back pruning': 'पीछे की छँटाई',
  Kharif: 'खरीफ़',
  Rabi: 'रबी',
  Summer: 'गर्मी',
}

/** In the second framework a stage goes by a key. */
export const stageKey = (stageName: string) => stageName.toUpperCase().replace(/[^A-Z0-9]+/g, '_')

/** So do the ways in which a crop is grown. */
export const configurationKey = stageKey
/**
 * Their keys, such as FRESH_FRUIT and HOME_MARKET, are the variety types and classes of the crop
 * configurations; a new way there needs its name here.
 */
const ways = ['Fresh fruit', 'Raisins', 'Export', 'Home market']

/**
 * A variety called "default" is renamed before the translation, which knows it as "Other variety".
 * Annual is added for crops without seasons of their own.
 */
const names = ({ identifier, crop, varieties, seasons }: CropKind): [string, string][] => [
  [identifier, crop],
  ...varieties.map(({ identifier, variety }): [string, string] => [
    identifier,
    variety === 'default' ? 'Other variety' : variety,
  ]),
  ...stagesOf(identifier).map(({ stageName }): [string, string] => [stageKey(stageName), stageName]),
  ...[...ways, 'Annual', ...seasons.map(({ name }) => name)].map((name): [string, string] => [
    configurationKey(name),
    name,
  ]),
]

/** Names of crops, varieties and stages of the second framework; one crop, or all. */
export function cropTexts(cropIdentifier?: string): Texts[] {
  // Crops may share a key such as FLOWERING; the last pair wins when the dictionary is built. An
  // unknown identifier gives two empty dictionaries.
  const entries = cropKinds.filter(({ identifier }) => !cropIdentifier || identifier === cropIdentifier).flatMap(names)
  return [
    { _id: 'en', lang: Object.fromEntries(entries) },
    { _id: 'hi', lang: Object.fromEntries(entries.map(([key, name]) => [key, hindi[name] ?? ''])) },
  ]
}
