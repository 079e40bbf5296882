import type { RuleWithPlots } from '@/features/common/alarm-words'
import { convertDate, formatDate, formatDateNew, isSafeAddress, plainText, type DateLike } from '@/format'
import { hasText, t } from '@/texts'

export interface Fact {
  label: string
  value: string
}

export interface Word {
  text: string
  strong?: boolean
}

/** What the details of a change are made of. */
export type Block =
  | { as: 'facts'; facts: Fact[] }
  | { as: 'lines'; facts: Fact[] }
  | { as: 'sentence'; words: Word[] }
  | { as: 'heading'; text: string }
  | { as: 'list'; items: string[] }
  | { as: 'picture'; address: string; label: string }
  | { as: 'rule'; rule: RuleWithPlots }
  /** With `groups`, each of them stands over two of the columns after the first. */
  | { as: 'table'; heads: string[]; groups?: string[]; rows: string[][] }

export type Values = Record<string, unknown>

/** Who did it, and to what. */
export interface Subject {
  actor: string
  id: unknown
}

/** Makes the details of one kind of change from what was recorded. */
export type View = (change: Values, subject: Subject) => (Block | undefined)[]

export const record = (value: unknown): Values =>
  value && typeof value === 'object' && !Array.isArray(value) ? (value as Values) : {}
export const list = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

/** Names of crops and roles are text keys; anything else stays as it is. */
export const looked = (value: unknown) => (typeof value === 'string' && hasText(value) ? t(value) : plainText(value))

const asDate = (write: (date?: DateLike | null) => string | undefined) => (value: unknown) =>
  write(value as DateLike | null | undefined) ?? ''
export const day = asDate(formatDateNew)
export const time = asDate(convertDate)
export const shortDay = asDate(formatDate)

type Read = (value: unknown) => string

export const fact = (label: string, value: unknown, read: Read = plainText): Fact => ({
  label: t(label),
  value: read(value),
})
/** The row is left out with its value; 0 counts as none. */
export const factIf = (label: string, value: unknown, read: Read = looked) =>
  value ? fact(label, value, read) : undefined

const present = <T>(all: (T | undefined | false)[]) => all.filter((one): one is T => !!one)

export const facts = (...all: (Fact | undefined | false)[]): Block => ({ as: 'facts', facts: present(all) })
export const lines = (...all: (Fact | undefined | false)[]): Block => ({ as: 'lines', facts: present(all) })
export const heading = (label: string): Block => ({ as: 'heading', text: t(label) })

export const strong = (value: unknown): Word => ({ text: plainText(value), strong: true })
/** What is missing leaves no gap. */
export const sentence = (...words: (Word | string | undefined)[]): Block => ({
  as: 'sentence',
  words: words.map((word = '') => (typeof word === 'string' ? { text: word } : word)).filter(({ text }) => text),
})

export const picture = (label: string, value: unknown): Block | undefined => {
  const address = record(value).imageUrl
  return isSafeAddress(address) ? { as: 'picture', address, label: t(label) } : undefined
}

export const table = (heads: string[], rows: unknown[][], read: Read = plainText): Block => ({
  as: 'table',
  heads: heads.map((head) => t(head)),
  rows: rows.map((row) => row.map(read)),
})

export const OLD_AND_UPDATED = [
  'audit_page__modal_key',
  'audit_page__modal_old_value',
  'audit_page__modal_updated_value',
]
export const OLD_AND_NEW = [
  'audit_page__modal_table_key_label',
  'audit_page__modal_table_old_value_label',
  'audit_page__modal_table_new_value_label',
]

/** A row for each field that is there afterwards. `none` stands for what is missing, empty, 0 or false. */
export const fieldRows = (before: unknown, after: unknown, none = '-') =>
  Object.entries(record(after)).map(([field, value]) => [field, record(before)[field] || none, value || none])
