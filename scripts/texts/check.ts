// Tells of keys that the code looks up and that have no English text, and of texts that would show wrongly.
import fs from 'node:fs'
import path from 'node:path'
import { faults } from './faults.ts'
import { keptInEnglish } from '../../src/texts/families/keptInEnglish.ts'
import { FIRST_AREAS, LANGUAGES, readSources, wholeTable } from './merge.ts'

const root = path.resolve(import.meta.dirname, '../..')
const sources = readSources()
const englishTable = wholeTable(sources, 'en')
const english = Object.keys(englishTable)
const known = new Set(english)

/** Where a literal is surely a key, whatever it looks like; a word in a sentence is none. */
const LOOKED_UP =
  /(?<![\w.])(?:t|localization|showSuccess|updateTopNavigationData)\(\s*(['"`])((?:(?!\1).)+)\1|\btext-?[kK]ey="([^"]+)"/g
/** Any literal that looks like a key: words joined by underscores, the first one a family of texts. */
const LITERAL = /(['"`])([a-z][A-Za-z0-9]*(?:[_-]+[A-Za-z0-9/]+)*_(?:[A-Za-z0-9]+|\$\{[^}]*\}.*?)?)\1/g
const KEY = /^[A-Za-z][\w/-]*$/

const families = new Set(english.filter((key) => key.includes('_')).map((key) => key.slice(0, key.indexOf('_') + 1)))
const inFamily = (key: string) => key.split('_').length > 2 && families.has(key.slice(0, key.indexOf('_') + 1))

/** Literals that look like keys and are something else. */
const NOT_TEXTS = new Set(['cancel_btn_label', 'submit_btn_label', 'crop_season_management_season_name_'])

/** A composed key is right when some text starts like it. */
function hasText(key: string): boolean {
  const [start] = key.split('${')
  if (start === key && !key.endsWith('_')) return known.has(key)
  return !start || english.some((other) => other.startsWith(start))
}

function keysOf(file: string): Set<string> {
  const code = fs.readFileSync(file, 'utf8')
  const found = new Set<string>()
  for (const [, , called, attribute] of code.matchAll(LOOKED_UP)) {
    const key = called ?? attribute!
    if (KEY.test(key.split('${')[0]!) && (key.includes('_') || known.has(key))) found.add(key)
  }
  for (const [, , literal] of code.matchAll(LITERAL)) if (inFamily(literal!)) found.add(literal!)
  return found
}

const files = ['src', 'demo']
  .flatMap((folder) =>
    fs
      .readdirSync(path.join(root, folder), { recursive: true, encoding: 'utf8' })
      .map((name) => path.join(folder, name)),
  )
  .filter((name) => /\.(vue|ts)$/.test(name) && !/\.spec\.ts$|^src.texts.|^demo.world/.test(name))

const missing = files.flatMap((file) =>
  [...keysOf(path.join(root, file))]
    .filter((key) => !NOT_TEXTS.has(key) && !hasText(key))
    .map((key) => `${file}: ${key} has no English text`),
)

/** Texts that come with some pages are not there on others, nor in what all pages share. */
const partsOf = (key: string) => sources.flatMap(({ part = '', tables }) => (tables.en?.[key] ? [part] : []))
function isThere(key: string, file: string) {
  const [, group, , area] = file.split(path.sep)
  const parts = partsOf(key)
  return (
    parts.includes('') ||
    parts.includes(area!) ||
    (parts.includes('pages') && group === 'features' && !FIRST_AREAS.includes(area!))
  )
}
const outOfPlace = files.flatMap((file) =>
  [...keysOf(path.join(root, file))]
    .filter((key) => file.startsWith('src') && known.has(key) && !isThere(key, file))
    .map((key) => `${file}: ${key} is a text of ${partsOf(key).join(', ')}`),
)

const found = [...faults(sources), ...missing, ...outOfPlace]
console.log(found.length ? found.join('\n') : `${english.length} texts, none missing.`)

/** They show in English: fine for a day, not for long. Texts for staff stay so. */
const everybodys = english.filter((key) => partsOf(key).some((part) => !part || part === 'pages'))
for (const code of LANGUAGES.filter((language) => language !== 'en')) {
  const table = wholeTable(sources, code)
  const gaps = everybodys.filter((key) => englishTable[key] && !table[key] && !keptInEnglish(code, key))
  if (gaps.length) console.log(`${code} has English for ${gaps.length}: ${gaps.slice(0, 20).join(', ')}`)
}
process.exitCode = found.length ? 1 : 0
