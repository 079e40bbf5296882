/*
 * Serves the app's text tables with their hashes, and the irrigation texts in the caller's
 * language. The tables are built on first use and then kept in `latest`, so hashes and texts come
 * from the same build until the process ends.
 */
import { hashOf, LANGUAGES, readSources, wholeTable, type Language } from '../../scripts/texts/merge'
import type { LanguageMethods } from '../../src/session/languageMethods'
import { languageOf } from '../world/customers'
import { irrigationTexts } from '../world/irrigationTexts'
import type { Handlers } from './handlers'

/** English texts that were changed after the app was built, to watch them reach it: DEMO_TEXTS='{"key":"text"}'. */
const changed: Record<string, string> = JSON.parse(process.env.DEMO_TEXTS ?? '{}')

interface Latest {
  json: Record<string, string>
  hash: string
}
let latest: Map<string, Latest> | undefined

function tables() {
  if (latest) return latest
  const sources = readSources()
  const entry = (code: Language): [string, Latest] => {
    // The changed English texts are spread last so that they win, and before hashing, so that a
    // change also gives a new hash.
    const json = { ...wholeTable(sources, code), ...(code === 'en' && changed) }
    return [code, { json, hash: hashOf(JSON.stringify(json)) }]
  }
  return (latest = new Map(LANGUAGES.map(entry)))
}

export const textIn = (code: Language, key: string) => tables().get(code)?.json[key]

export const languages: Handlers<LanguageMethods> = {
  getHashOfLanguage: () => [...tables()].map(([lang, { hash }]) => ({ lang, hash })),

  getLatestLang(code) {
    return tables().get(code) ?? this.fail(404, 'Unknown language')
  },

  getAllSmartIrrigationLocalization(ids) {
    const code = languageOf(this.signedIn())
    // Unknown ids are left out of the answer; a known one without a text in the caller's language
    // falls back to English.
    const known = ids.filter((id) => Object.hasOwn(irrigationTexts, id))
    return Object.fromEntries(known.map((id) => [id, irrigationTexts[id]![code] ?? irrigationTexts[id]!.en!]))
  },
}
