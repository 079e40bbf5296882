import { getLanguage, language, onMissingText, setTable, type Table } from './lookup'
import { readLocal, storedTable, writeLocal } from './stored'

/** Put in by the build: the hash of each text file by name, so that an unchanged file stays on the device. */
declare const __TEXT_VERSIONS__: Record<string, string> | undefined
/** Put in by the build: what the first screens say in English, so that they say it without any file. */
declare const __START_TEXTS__: Table | undefined
const versions = typeof __TEXT_VERSIONS__ === 'undefined' ? {} : __TEXT_VERSIONS__!

/** The hash of the table that came with the app. */
export const shippedHash = (code: string): string | undefined => versions[`${code}.json`]

const LAST_LANGUAGE = 'lastLanguage'
const RETRY = 10_000
const PATIENCE = 6_000

/** What came with the app, first in part, then whole. */
const shipped = new Map<string, Table>()
if (typeof __START_TEXTS__ !== 'undefined') shipped.set('en', __START_TEXTS__!)
/** What the server gave since, in this run or an earlier one. */
const served = new Map<string, Table>()
const loading = new Map<string, Promise<void>>()

/** The server's texts replace a language, but lie over English: a newer app has keys that they lack. */
function show(code: string) {
  const newer = served.get(code)
  const table = code === 'en' ? { ...shipped.get(code), ...newer } : (newer ?? shipped.get(code))
  if (table) setTable(code, table)
}

function readStored(code: string) {
  const stored = !served.has(code) && storedTable(code)
  if (stored) served.set(code, stored)
}

/** Takes a table that the server has just given. */
export function updateLang(code: string, table: Table) {
  served.set(code, table)
  show(code)
}

async function fetchTable(name: string, signal?: AbortSignal): Promise<Table | undefined> {
  try {
    const answer = await fetch(`/i18n/${name}?v=${versions[name]}`, { signal })
    return answer.ok ? await answer.json() : undefined
  } catch {
    return undefined
  }
}

const hasFile = (code: string) => Object.hasOwn(versions, `${code}.json`) && (code === 'en' || !served.has(code))

async function loadStart(code: string) {
  readStored(code)
  if (hasFile(code) && !shipped.has(code)) {
    const table = await fetchTable(`start.${code}.json`, AbortSignal.timeout(PATIENCE))
    if (table && !shipped.has(code)) shipped.set(code, table)
  }
  show(code)
}

async function loadWhole(code: string) {
  readStored(code)
  if (hasFile(code)) {
    const table = await fetchTable(`${code}.json`)
    if (table) {
      shipped.set(code, table)
      if (import.meta.env?.DEV && code === 'en') onMissingText(warnOfKeys)
    } else {
      loading.delete(code)
      setTimeout(() => void ready(code), RETRY)
    }
  }
  show(code)
}

const warned = new Set<string>()

/** Once all texts are there, a key on the screen is a text that nobody has written. */
function warnOfKeys(key: string) {
  if (!/^[a-z]\w*_\w+$/.test(key) || warned.has(key)) return
  warned.add(key)
  console.warn(`No text for ${key}`)
}

/** Settles when the whole table of a language is in memory. It never fails: without a table, English is read. */
export function ready(code: string): Promise<void> {
  const known = loading.get(code) ?? loadWhole(code)
  loading.set(code, known)
  return known
}

/** Settles when pages find all their texts, at the latest after a while: titles and labels are read when a page starts. */
export const pageTexts = () =>
  Promise.race([
    Promise.all([ready('en'), ready(getLanguage())]),
    new Promise((resolve) => setTimeout(resolve, PATIENCE)),
  ])

/** The one that was last in use here, whoever was signed in. */
export const deviceLanguage = () => readLocal(LAST_LANGUAGE) || 'en'

/** The next start begins with it. */
export function rememberLanguage(code: string) {
  if (readLocal(LAST_LANGUAGE) !== code) writeLocal(LAST_LANGUAGE, code)
}

/**
 * Makes a language readable, at the start the one this device used last. Settles when the first screens have
 * their texts; the rest follows after `first` and redraws.
 */
export async function loadTexts(code = deviceLanguage(), first?: Promise<unknown>) {
  language.value ||= code
  rememberLanguage(code)
  await Promise.all([...new Set(['en', code])].map(loadStart))
  void Promise.resolve(first).then(() => Promise.all([ready(code), ready('en')]))
}
