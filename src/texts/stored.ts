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

/** What was kept as JSON. Anything may stand there by now. */
export function readRecord<T extends object>(key: string): Partial<T> | undefined {
  try {
    const value: unknown = JSON.parse(readLocal(key) ?? 'null')
    return value && typeof value === 'object' ? value : undefined
  } catch {
    return undefined
  }
}

/** The table that the server last gave for a language, kept on the device under the language's code. */
export const storedTable = (code: string): Table | undefined => asTable(readRecord(code))
