/*
 * Holds the links of a text as rows that a form can edit, and turns them back into a map by
 * language. `linksOf` starts from what is stored, the other functions return a changed copy, and
 * `mapOf` ends the trip. A language that is taken leaves the pool, and one given up goes to its
 * end.
 */
import { LANGUAGES } from '@/texts'
import type { LanguageMap } from './backend'

const OTHERS: string[] = LANGUAGES.map(({ code }) => code).filter((code) => code !== 'en')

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

/**
 * With an empty pool `code` is undefined and the rows stay as they are.
 */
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
