import type { LanguageMethods } from '../../../src/session/backend'
import { irrigationTexts, languageOf } from '../../world'
import type { Handlers } from '../handlers'
import { textTables } from './textTables'

export const languages: Handlers<LanguageMethods> = {
  getHashOfLanguage: () => [...textTables()].map(([lang, { hash }]) => ({ lang, hash })),

  getLatestLang(code) {
    return textTables().get(code) ?? this.fail(404, 'Unknown language')
  },

  getAllSmartIrrigationLocalization(ids) {
    const code = languageOf(this.signedIn())
    const known = ids.filter((id) => Object.hasOwn(irrigationTexts, id))
    return Object.fromEntries(known.map((id) => [id, irrigationTexts[id]![code] ?? irrigationTexts[id]!.en!]))
  },
}
