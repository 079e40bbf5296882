import { language, setTable, tableOf, type Table } from './lookup'
import { storedTable } from './stored'

/** The hash of each text file by name, put in by the build: an unchanged file stays on the device. */
declare const __TEXT_VERSIONS__: Record<string, string> | undefined
const versions = typeof __TEXT_VERSIONS__ === 'undefined' ? {} : __TEXT_VERSIONS__!

const LAST_LANGUAGE = 'lastLanguage'
const whole = new Map<string, Promise<void>>()

async function fetchTable(name: string): Promise<Table | undefined> {
  if (!Object.hasOwn(versions, name)) return undefined
  try {
    const answer = await fetch(`/i18n/${name}?v=${versions[name]}`)
    return answer.ok ? await answer.json() : undefined
  } catch {
    return undefined
  }
}

async function loadWhole(code: string) {
  const stored = storedTable(code)
  // A newer app has keys that the stored English lacks: the stored texts lie over the shipped ones.
  const shipped = stored && code !== 'en' ? undefined : await fetchTable(`${code}.json`)
  if (!shipped && !stored) return void whole.delete(code)
  // A newer table may have been fetched from the server meanwhile.
  const latest = storedTable(code) ?? stored
  setTable(code, code === 'en' ? { ...shipped, ...latest } : (latest ?? shipped!))
}

async function loadStart(code: string) {
  if (tableOf(code)) return
  const table = storedTable(code) ?? (await fetchTable(`start.${code}.json`))
  if (table && !tableOf(code)) setTable(code, table)
}

/** Settles when the whole table of a language is in memory. It never fails: without a table, English is read. */
export function ready(code: string): Promise<void> {
  const loading = whole.get(code) ?? loadWhole(code)
  whole.set(code, loading)
  return loading
}

/**
 * Makes a language readable, at the start the one this device used last. Settles when the first screens have
 * their texts; the rest follows and redraws.
 */
export async function loadTexts(code = localStorage.getItem(LAST_LANGUAGE) || 'en') {
  language.value ||= code
  localStorage.setItem(LAST_LANGUAGE, code)
  await Promise.all([loadStart('en'), loadStart(code)])
  void ready(code)
  void ready('en')
}
