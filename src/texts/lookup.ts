import { ref, shallowReactive } from 'vue'

export type Table = Record<string, string>
export type Params = Record<string, string | number | boolean | null | undefined>

/** The current language; empty when neither the user nor the customer has one. English is shown then. */
export const language = ref('')

const tables = shallowReactive(new Map<string, Table>())

export const setTable = (code: string, table: Table) => void tables.set(code, table)
export const getLanguage = () => language.value || 'en'

const own = <T>(record: Record<string, T> | undefined, key: string) =>
  record && Object.hasOwn(record, key) ? record[key] : undefined

/** Letters of any script may touch a placeholder. */
const PLACEHOLDER = /__([A-Za-z]\w*?)__/

/** The parts of a text: words stand at even places, the names of placeholders between them. */
export const splitText = (text: string) => text.split(PLACEHOLDER)

/** What stands for a placeholder, or undefined when the text keeps its placeholders: without any values. */
export function valuesOf(params: unknown): ((name: string) => string) | undefined {
  if (!params || typeof params !== 'object' || !Object.keys(params).length) return undefined
  return (name) => String(own(params as Record<string, unknown>, name) ?? '')
}

/** Fills `__name__` in one pass: a value that was put in is never looked at again. */
export function fill(text: string, params?: unknown): string {
  const value = text.includes('__') && valuesOf(params)
  if (!value) return text
  return splitText(text)
    .map((part, place) => (place % 2 ? value(part) : part))
    .join('')
}

/** The text of a key in a language, else in English, else the key itself: plain sentences come back unchanged. */
export function localization(key: string, code?: string | null, params?: unknown): string
export function localization(key: string | null | undefined, code?: string | null, params?: unknown): string | undefined
export function localization(key: string | null | undefined, code?: string | null, params?: unknown) {
  if (key === undefined || key === null) return undefined
  const text = own(tables.get(code || 'en'), key) || (own(tables.get('en'), key) ?? String(key))
  return fill(text, params)
}

/** The text of a key in the current language. */
export function t(key: string, params?: Params): string
export function t(key: string | null | undefined, params?: Params): string | undefined
export function t(key: string | null | undefined, params?: Params) {
  return localization(key, language.value, params)
}
