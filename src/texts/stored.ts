import type { Table } from './lookup'

/** Only a plain record counts as a table, and in it only texts. */
export function asTable(value: unknown): Table | undefined {
  if (!value || typeof value !== 'object' || Array.isArray(value)) return undefined
  return Object.fromEntries(Object.entries(value).filter(([, text]) => typeof text === 'string'))
}

/** The table that the server last gave for a language, kept on the device under the language's code. */
export function storedTable(code: string): Table | undefined {
  try {
    return asTable(JSON.parse(localStorage.getItem(code) ?? 'null'))
  } catch {
    return undefined
  }
}
