import type { LanguageMap } from './backend'

/** Text keys of the languages' names, in the order in which they are offered. */
export const languageNames: Partial<Record<string, string>> = {
  en: 'contextual_help_english',
  hi: 'contextual_help_hindi',
  mr: 'contextual_help_marathi',
  kn: 'contextual_help_kannada',
  ta: 'contextual_help_tamil',
  te: 'contextual_help_telegu',
  gu: 'contextual_help_gujrati',
}
const OTHERS = Object.keys(languageNames).filter((code) => code !== 'en')

/** One link in English, and others in the order in which they were added. */
export interface Links {
  en: string
  others: readonly { code: string; link: string }[]
  /** Languages without a link; the next one comes from its start. */
  pool: readonly string[]
}

export function linksOf({ en = '', ...map }: LanguageMap = {}): Links {
  const others = Object.entries(map).map(([code, link]) => ({ code, link }))
  return { en, others, pool: OTHERS.filter((code) => !(code in map)) }
}

export const mapOf = ({ en, others }: Links): LanguageMap => ({
  en,
  ...Object.fromEntries(others.map(({ code, link }) => [code, link])),
})

export function addLanguage({ en, others, pool: [code, ...pool] }: Links): Links {
  return { en, others: code ? [...others, { code, link: '' }] : others, pool }
}

export const changeLanguage = ({ en, others, pool }: Links, from: string, to: string): Links => ({
  en,
  others: others.map((row) => (row.code === from ? { ...row, code: to } : row)),
  pool: [...pool.filter((code) => code !== to), from],
})

export const removeLanguage = ({ en, others, pool }: Links, gone: string): Links => ({
  en,
  others: others.filter(({ code }) => code !== gone),
  pool: [...pool, gone],
})
