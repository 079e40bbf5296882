import { createHash } from 'node:crypto'
import fs from 'node:fs'
import path from 'node:path'
import { families } from '../../src/texts/families/index.ts'
import type { Language, Table } from '../../src/texts/families/table.ts'
import { keptInEnglish } from '../../src/texts/regional/keptInEnglish.ts'

export type { Language, Table }
export const LANGUAGES: readonly Language[] = ['en', 'hi', 'mr', 'kn', 'ta', 'te', 'gu']

export interface Source {
  name: string
  /** Its texts may be needed before the first page has loaded. */
  early: boolean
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

function readFolder(folder: string): Source {
  const files = LANGUAGES.map((code) => [code, path.join(folder, `${code}.json`)] as const)
  const name = path.relative(root, folder).replaceAll(path.sep, '/')
  return {
    name,
    early: !/^src.(features|texts.regional)/.test(name) || name.startsWith('src/features/sign-in/'),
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
  ...Object.entries(families).map(([name, tables]) => ({ name: `src/texts/families/${name}`, early: false, tables })),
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

/** The files of all languages by name, as the app fetches them from /i18n. */
export function textFiles(sources = readSources()): Record<string, string> {
  return Object.fromEntries(
    LANGUAGES.flatMap((code) => [
      [`${code}.json`, JSON.stringify(wholeTable(sources, code))],
      [`start.${code}.json`, JSON.stringify(startTable(sources, code))],
    ]),
  )
}

export const hashOf = (text: string) => createHash('sha256').update(text).digest('hex').slice(0, 10)
