/*
 * Serves the text tables by language with their hashes. Both come from the same cached tables, so
 * a hash fits the table that is handed out.
 */
import type { LanguageMethods } from '../../../src/session/backend'
import { irrigationTextsIn, languageOf } from '../../world'
import type { Handlers } from '../handlers'
import { textTables } from './textTables'

export const languages: Handlers<LanguageMethods> = {
  getHashOfLanguage: () => [...textTables()].map(([lang, { hash }]) => ({ lang, hash })),

  getLatestLang(code) {
    return textTables().get(code) ?? this.fail(404, 'Unknown language')
  },

  getAllSmartIrrigationLocalization(ids) {
    const texts = irrigationTextsIn(languageOf(this.signedIn()))
    // Ids without a text are left out of the answer and raise no error.
    return Object.fromEntries(Object.entries(texts).filter(([id]) => ids.includes(id)))
  },
}
