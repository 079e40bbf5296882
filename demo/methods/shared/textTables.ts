import { hashOf, LANGUAGES, readSources, wholeTable, type Language } from '../../../scripts/texts/merge'

/** English texts that were changed after the app was built, to watch them reach it: DEMO_TEXTS='{"key":"text"}'. */
const changed: Record<string, string> = JSON.parse(process.env.DEMO_TEXTS ?? '{}')

interface Latest {
  json: Record<string, string>
  hash: string
}
let latest: Map<string, Latest> | undefined

export function textTables() {
  if (latest) return latest
  const sources = readSources()
  const entry = (code: Language): [string, Latest] => {
    const json = { ...wholeTable(sources, code), ...(code === 'en' && changed) }
    return [code, { json, hash: hashOf(JSON.stringify(json)) }]
  }
  return (latest = new Map(LANGUAGES.map(entry)))
}

export const textIn = (code: Language, key: string) => textTables().get(code)?.json[key]
