import type { Table } from './lookup'

/** Only a plain record counts as a table, and in it only texts. */
export function asTable(value: unknown): Table | undefined {
  if (!value || typeof value !== 'object' || Array.isArray(value)) return undefined
  return Object.fromEntries(Object.entries(value).filter(([, text]) => typeof text === 'string'))
}

/** The device may have no storage, or none left. */
export function readLocal(key: string): string | null {
  try {
    return localStorage.getItem(key)
  } catch {
    return null
  }
}

export function writeLocal(key: string, value: string): boolean {
  try {
    localStorage.setItem(key, value)
    return true
  } catch (error) {
    console.warn(`${key} could not be kept on the device`, error)
    return false
  }
}

/** The table that the server last gave for a language, kept on the device under the language's code. */
export function storedTable(code: string): Table | undefined {
  try {
    return asTable(JSON.parse(readLocal(code) ?? 'null'))
  } catch {
    return undefined
  }
}
