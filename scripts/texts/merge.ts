import { createHash } from 'node:crypto'
import fs from 'node:fs'
import path from 'node:path'

export const LANGUAGES = ['en', 'hi', 'mr', 'kn', 'ta', 'te', 'gu'] as const
export type Language = (typeof LANGUAGES)[number]
export type Table = Record<string, string>

const root = path.resolve(import.meta.dirname, '../..')

/** What is on screen before the first page has loaded. */
const START = ['src/texts/shared', 'src/app/texts', 'src/ui/texts', 'src/features/sign-in/texts']

/** Folders that hold texts: `src/texts/shared` and every `texts` folder of an area. */
export function textFolders(dir = path.join(root, 'src')): string[] {
  return fs.readdirSync(dir, { withFileTypes: true }).flatMap((entry) => {
    if (!entry.isDirectory()) return []
    const full = path.join(dir, entry.name)
    const holds = fs.existsSync(path.join(full, 'en.json'))
    return [...(holds ? [full] : []), ...textFolders(full)]
  })
}

function read(folder: string, code: Language): Table {
  const file = path.join(folder, `${code}.json`)
  return fs.existsSync(file) ? JSON.parse(fs.readFileSync(file, 'utf8')) : {}
}

const merge = (folders: string[], code: Language): Table =>
  Object.assign({}, ...folders.map((folder) => read(folder, code)))

export const mergedTable = (code: Language) => merge(textFolders(), code)

export const startTable = (code: Language) =>
  merge(
    START.map((folder) => path.join(root, folder)),
    code,
  )

/** The files of all languages by name, as the app fetches them from /i18n. */
export function textFiles(): Record<string, string> {
  return Object.fromEntries(
    LANGUAGES.flatMap((code) => [
      [`${code}.json`, JSON.stringify(mergedTable(code))],
      [`start.${code}.json`, JSON.stringify(startTable(code))],
    ]),
  )
}

export const hashOf = (text: string) => createHash('sha256').update(text).digest('hex').slice(0, 10)
