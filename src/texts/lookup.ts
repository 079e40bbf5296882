import { ref, shallowReactive } from 'vue'

export type Table = Record<string, string>
export type Params = Record<string, string | number | boolean | null | undefined>

/** The current language; empty when neither the user nor the customer has one. English is shown then. */
export const language = ref('')

const tables = shallowReactive(new Map<string, Table>())

/** What only pages behind the first one say: when it comes, what is on the screen need not be drawn again. */
const later = shallowReactive(new Map<string, Table>())

export const setTable = (code: string, table: Table) => void tables.set(code, table)
export const addLater = (code: string, table: Table) => void later.set(code, { ...later.get(code), ...table })
export const getLanguage = () => language.value || 'en'

const own = <T>(record: Record<string, T> | undefined, key: string) =>
  record && Object.hasOwn(record, key) ? record[key] : undefined

const textOf = (code: string, key: string) => own(tables.get(code), key) ?? own(later.get(code), key)

/** Fills `__name__`, whatever letters touch it, in one pass: a value that was put in is never looked at again. */
export function fill(text: string, params?: unknown): string {
  if (!params || typeof params !== 'object' || !Object.keys(params).length) return text
  return text.replace(/__([A-Za-z]\w*?)__/g, (_, name: string) =>
    String(own(params as Record<string, unknown>, name) ?? ''),
  )
}

let report: ((key: string) => void) | undefined
/** Tells of keys that were looked up and have no text. */
export const onMissingText = (tell: typeof report) => {
  report = tell
}

/** Whether a key that came from outside names a text. */
export const hasText = (key: string) => !!(textOf(getLanguage(), key) || textOf('en', key))

/** The text of a key in a language, else in English, else the key itself: plain sentences come back unchanged. */
export function localization(key: string, code?: string | null, params?: unknown): string
export function localization(key: string | null | undefined, code?: string | null, params?: unknown): string | undefined
export function localization(key: string | null | undefined, code?: string | null, params?: unknown) {
  if (key === undefined || key === null) return undefined
  const text = textOf(code || 'en', key) || textOf('en', key)
  if (text === undefined) report?.(String(key))
  return fill(text ?? String(key), params)
}

/** The text of a key in the current language. */
export function t(key: string, params?: Params): string
export function t(key: string | null | undefined, params?: Params): string | undefined
export function t(key: string | null | undefined, params?: Params) {
  return localization(key, language.value, params)
}
