/*
 * Checks the texts of every language and returns one line for each fault, an empty list when there
 * is none. It goes through the languages, then the sources, then the keys. `seen` finds a key that
 * two sources word differently within a language, while `english` carries the English texts over
 * to the later languages for comparison.
 */
import { LANGUAGES, type Language, type Source } from './merge.ts'

/**
 * Sorted and without repeats, so only the set of names counts: `__b__ __a__ __b__` gives `__a__
 * __b__`.
 */
const placeholders = (text: string) => [...new Set(text.match(/__[A-Za-z]\w*?__/g))].sort().join(' ')

/** Regional texts that say it with other values than the English one. */
const OWN_PLACEHOLDERS: Partial<Record<Language, string[]>> = {
  hi: ['apple_marssonina_blotch_disease_risk_message'],
  mr: [
    'device_management_cant_move_device_error',
    'crop_v2_framework_no_drip_irrigation_details_no_rainfall_message_alert',
  ],
}

const MARKUP =
  /^<(\/?b|b style='font-weight:600'|br ?\/?|\/span|span class='(text-alert|kirvo-text|capitalize|current-session-time)')>$/

/** What would show wrongly in the app; the build stops on any of them. */
export function faults(sources: Source[]): string[] {
  const found: string[] = []
  // Filled during the English round, so 'en' must come first in LANGUAGES; a language before it
  // would have all its keys reported.
  const english = new Map<string, string>()

  for (const code of LANGUAGES) {
    const seen = new Map<string, { text: string; name: string }>()
    for (const { name, tables } of sources) {
      for (const [key, text] of Object.entries(tables[code] ?? {})) {
        const at = `${name}, ${code}, ${key}`
        const other = seen.get(key)
        if (other && other.text !== text) found.push(`${at}: differs from the text in ${other.name}`)
        seen.set(key, { text, name })

        // Finds the first tag that is not allowed, so a text with two such tags gives one line.
        const markup = text.match(/<\/?[a-z][^>]*>/g)?.find((tag) => !MARKUP.test(tag))
        if (markup) found.push(`${at}: markup that is not shown: ${markup}`)

        if (/\bundefined\b/.test(text)) found.push(`${at}: a word is missing`)

        const brace = text.match(/\{\s*[A-Za-z]\w*\s*\}/)?.[0]
        if (brace) found.push(`${at}: ${brace} is not filled in, __name__ is`)

        if (code === 'en') english.set(key, text)
        else if (!english.has(key)) found.push(`${at}: has no English text`)
        else if (
          text &&
          placeholders(text) !== placeholders(english.get(key)!) &&
          !OWN_PLACEHOLDERS[code]?.includes(key)
        )
          found.push(`${at}: other placeholders than in English`)
      }
    }
  }
  return found
}
