import { createHash } from 'node:crypto'
import fs from 'node:fs'
import path from 'node:path'
import { families } from '../../src/texts/families/index.ts'
import { COLUMNS as LANGUAGES, type Language, type Table } from '../../src/texts/families/table.ts'
import { keptInEnglish } from '../../src/texts/families/keptInEnglish.ts'

export { LANGUAGES, type Language, type Table }

export interface Source {
  name: string
  /** Its texts may be needed before the first page has loaded. */
  early: boolean
  /** They come in a file of their own: with the pages of an area for staff, or with all pages but the first. */
  part?: string
  tables: Partial<Record<Language, Table>>
}

const root = path.resolve(import.meta.dirname, '../..')

function folders(dir: string): string[] {
  return fs.readdirSync(dir, { withFileTypes: true }).flatMap((entry) => {
    if (!entry.isDirectory()) return []
    const full = path.join(dir, entry.name)
    const holds = LANGUAGES.some((code) => fs.existsSync(path.join(full, `${code}.json`)))
    return [...(holds ? [full] : []), ...folders(full)]
  })
}

/** What is on the screen before the first page, and the pages of somebody signed out. */
const EARLY = /^src\/((app|phone|router|ui)\/texts|texts\/start|features\/common\/sign-in\/.*)$/

/** The area of the page that nearly everybody sees first, and those whose parts it shows. All other texts come after it. */
export const FIRST_AREAS = ['plot-list', 'engagement', 'account', 'set-up-steps', 'community']
const ON_FIRST_PAGE = new RegExp(
  String.raw`^src/(?!features/|texts/families/)|/(${FIRST_AREAS.join('|')})/|/(irrigation|rainChances|models|stages|units|compass)$`,
)

const partOf = (name: string) => (EARLY.test(name) || ON_FIRST_PAGE.test(name) ? undefined : 'pages')

function readFolder(folder: string): Source {
  const files = LANGUAGES.map((code) => [code, path.join(folder, `${code}.json`)] as const)
  const name = path.relative(root, folder).replaceAll(path.sep, '/')
  const [, group, area] = /^src\/features\/(\w+)\/([^/]+)\//.exec(name) ?? []
  return {
    name,
    early: EARLY.test(name),
    part: group === 'staff' || name.endsWith('/staff-texts') ? area : partOf(name),
    tables: Object.fromEntries(
      files
        .filter(([, file]) => fs.existsSync(file))
        .map(([code, file]) => [code, JSON.parse(fs.readFileSync(file, 'utf8'))]),
    ),
  }
}

/** Every folder of texts under `src`, and the families that are made by rule. */
export const readSources = (): Source[] => [
  ...folders(path.join(root, 'src')).map(readFolder),
  ...Object.entries(families).map(([family, tables]) => {
    const name = `src/texts/families/${family}`
    return { name, early: false, part: partOf(name), tables }
  }),
]

const joined = (sources: Source[], code: Language): Table =>
  Object.assign({}, ...sources.map(({ tables }) => tables[code]))

const rank = (key: string) => key.replaceAll('_', '').toLowerCase()

/** The tables are read side by side: their order leaves out case and underscores. */
export const inOrder = (keys: string[]) =>
  keys
    .map((key) => [rank(key), key] as const)
    .sort(([a, x], [b, y]) => (a < b ? -1 : a > b ? 1 : x < y ? -1 : 1))
    .map(([, key]) => key)

/** A whole table: every key of the English one, with an empty text where a language has none yet. */
export function wholeTable(sources: Source[], code: Language): Table {
  const english = joined(sources, 'en')
  const texts = joined(sources, code)
  const text = (key: string) => (code !== 'en' && keptInEnglish(code, key) ? '' : (texts[key] ?? ''))
  return Object.fromEntries(inOrder(['', ...Object.keys(english)]).map((key) => [key, text(key)]))
}

export const startTable = (sources: Source[], code: Language): Table =>
  joined(
    sources.filter(({ early }) => early),
    code,
  )

/** One file is enough for a language: the texts that it lacks come in English. */
function filled(sources: Source[], code: Language, part: Source[]): Partial<Record<Language, Table>> {
  const [own, english] = [wholeTable(sources, code), wholeTable(sources, 'en')]
  const keys = inOrder(Object.keys(joined(part, 'en')))
  const pick = (table: Table, wanted: string[]) => Object.fromEntries(wanted.map((key) => [key, table[key]!]))
  if (code === 'en') return { en: pick(english, keys) }
  return {
    [code]: pick(
      own,
      keys.filter((key) => own[key]),
    ),
    en: pick(
      english,
      keys.filter((key) => !own[key]),
    ),
  }
}

/** The files of all languages by name, as the app fetches them from /i18n: texts by language and key. */
export function textFiles(sources = readSources()): Record<string, string> {
  const parts = [...new Set(sources.map(({ part }) => part))]
  const files = LANGUAGES.flatMap((code) => [
    ...(code === 'en' ? [] : [[`start.${code}.json`, { [code]: startTable(sources, code) }]]),
    ...parts.map((name) => [
      name ? `${name}.${code}.json` : `${code}.json`,
      filled(
        sources,
        code,
        sources.filter(({ part }) => part === name),
      ),
    ]),
  ])
  return Object.fromEntries(files.map(([name, texts]) => [name, JSON.stringify(texts)]))
}

export const hashOf = (text: string) => createHash('sha256').update(text).digest('hex').slice(0, 10)
