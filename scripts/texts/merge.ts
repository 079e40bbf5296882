import fs from 'node:fs'
import path from 'node:path'

export const LANGUAGES = ['en', 'hi', 'mr', 'kn', 'ta', 'te', 'gu'] as const
export type Language = (typeof LANGUAGES)[number]

const root = path.resolve(import.meta.dirname, '../..')

/** Folders that hold texts: `src/texts/shared` and every `texts` folder of an area. */
export function textFolders(dir = path.join(root, 'src')): string[] {
  return fs.readdirSync(dir, { withFileTypes: true }).flatMap((entry) => {
    if (!entry.isDirectory()) return []
    const full = path.join(dir, entry.name)
    const holds = fs.existsSync(path.join(full, 'en.json'))
    return [...(holds ? [full] : []), ...textFolders(full)]
  })
}

export function mergedTable(code: Language): Record<string, string> {
  const table: Record<string, string> = {}
  for (const folder of textFolders()) {
    const file = path.join(folder, `${code}.json`)
    if (fs.existsSync(file)) Object.assign(table, JSON.parse(fs.readFileSync(file, 'utf8')))
  }
  return table
}
