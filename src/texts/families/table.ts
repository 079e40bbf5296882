import { LANGUAGES, type Language } from '../languages.ts'

export type { Language }
export type Table = Record<string, string>

/** Texts that follow a rule, made when the app is built: the app itself carries only the finished tables. */
export type Family = Partial<Record<Language, Table>>

/** The order of the texts in a row. */
export const COLUMNS: readonly Language[] = LANGUAGES.map(({ code }) => code)

/** A row holds one word in all languages; where it ends early, the English text is shown. */
export type Row = readonly string[]

export const word = (row: Row, code: Language) => row[COLUMNS.indexOf(code)]

/** One text per row, its key made of the prefix and the row's name. */
export const fromRows = (prefix: string, rows: Record<string, Row>): Family =>
  Object.fromEntries(
    COLUMNS.map((code) => [
      code,
      Object.fromEntries(
        Object.entries(rows).flatMap(([name, row]) => {
          const text = word(row, code)
          return text === undefined ? [] : [[prefix + name, text]]
        }),
      ),
    ]),
  )

export const join = (...families: Family[]): Family =>
  Object.fromEntries(COLUMNS.map((code) => [code, Object.assign({}, ...families.map((family) => family[code]))]))
