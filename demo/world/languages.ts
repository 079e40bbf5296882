import { LANGUAGES as languages } from '../../src/texts/languages'

export const LANGUAGES = languages.map(({ code }) => code)

/** A text in each of them. */
export type Words = readonly [en: string, hi: string, mr: string, kn: string, ta: string, te: string, gu: string]
