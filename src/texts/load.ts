import { aMoment, fetchFile, LIMITS } from '@/limits'
import { addLater, getLanguage, language, onMissingText, setTable, type Table } from './lookup'
import { readLocal, storedTable, writeLocal } from './stored'

/** Put in by the build: the hash of each text file by name, so that an unchanged file stays on the device. */
declare const __TEXT_VERSIONS__: Record<string, string> | undefined
/** Put in by the build: the hash of each language's whole table, as the server reckons it. */
declare const __TABLE_HASHES__: Record<string, string> | undefined
/** Put in by the build: what the first screens say in English, so that they say it without any file. */
declare const __START_TEXTS__: Table | undefined
const versions = typeof __TEXT_VERSIONS__ === 'undefined' ? {} : __TEXT_VERSIONS__!
const hashes = typeof __TABLE_HASHES__ === 'undefined' ? {} : __TABLE_HASHES__!

/** The hash of the table that came with the app. */
export const shippedHash = (code: string): string | undefined => hashes[code]

const LAST_LANGUAGE = 'lastLanguage'
const RETRY = 10_000

/** What came with the app, file by file. */
const shipped = new Map<string, Table>()
if (typeof __START_TEXTS__ !== 'undefined') shipped.set('en', __START_TEXTS__!)
/** What the server gave since, in this run or an earlier one. */
const served = new Map<string, Table>()
const loading = new Map<string, Promise<void>>()
/** The files to have of each language: that of the first page, that of all others, and those of opened staff areas. */
const parts = new Set(['', 'pages.'])
const firstPage = { area: 'plot-list', parts: new Set(['']) }
/** Those that the shown page reads. */
let current = parts

/** The server's texts lie over those of the app, which may be newer and have keys that they lack. */
function show(code: string) {
  const newer = Object.entries(served.get(code) ?? {}).filter(([, text]) => text || code === 'en')
  if (newer.length || shipped.has(code)) setTable(code, { ...shipped.get(code), ...Object.fromEntries(newer) })
}

/** Takes a table that the server has just given. */
export function updateLang(code: string, table: Table) {
  served.set(code, table)
  show(code)
}

function readStored(code: string) {
  const stored = !served.has(code) && storedTable(code)
  if (stored) updateLang(code, stored)
}

const hasFile = (name: string) => Object.hasOwn(versions, name)

/** Whose texts have come in some language: each file has English ones for its gaps. */
const arrived = new Set<string>()
const partOf = (name: string) => name.slice(0, -'en.json'.length)
const isReadable = (wanted: Set<string>) =>
  served.has('en') || [...wanted].every((part) => arrived.has(part) || !hasFile(`${part}en.json`))
const waiting = new Set<() => void>()

/** Takes the texts of a file, whose gaps are filled in English. Tells whether it came. */
async function take(name: string): Promise<boolean> {
  try {
    const answer = await fetchFile(`/i18n/${name}?v=${versions[name] ?? ''}`)
    if (!answer.ok) return false
    for (const [code, table] of Object.entries<Table>(await answer.json()))
      if (/^(start\.)?\w+\.json$/.test(name)) {
        shipped.set(code, { ...shipped.get(code), ...table })
        show(code)
      } else addLater(code, table)
    arrived.add(partOf(name))
    for (const goOn of waiting) goOn()
    waiting.clear()
    return true
  } catch {
    return false
  }
}

async function loadStart(code: string) {
  if (shipped.has(code)) show(code)
  readStored(code)
  const name = `start.${code}.json`
  if (hasFile(name) && !shipped.has(code)) await aMoment(take(name), LIMITS.texts)
}

async function loadFile(name: string) {
  if (!hasFile(name)) return
  if (await take(name)) {
    if (import.meta.env?.DEV) onMissingText(warnOfKeys)
  } else {
    loading.delete(name)
    setTimeout(() => void load(name), RETRY)
  }
}

function load(name: string): Promise<void> {
  const known = loading.get(name) ?? loadFile(name)
  loading.set(name, known)
  return known
}

const warned = new Set<string>()

/** Once all texts are there, a key on the screen is a text that nobody has written. */
function warnOfKeys(key: string) {
  if (!/^[a-z]\w*_\w+$/.test(key) || warned.has(key)) return
  warned.add(key)
  console.warn(`No text for ${key}`)
}

/** Settles when the shown page finds its texts in a language. It never fails: without a table, English is read. */
export async function ready(code: string): Promise<void> {
  readStored('en')
  readStored(code)
  const spoken = hasFile(`${code}.json`) ? code : 'en'
  await Promise.all([...current].map((part) => load(`${part}${spoken}.json`)))
}

/**
 * Settles when the pages of an area find all their texts: titles and labels are read when a page starts. After a while
 * English ones will do, and without any it waits on.
 */
export async function pageTexts(area: string) {
  if (hasFile(`${area}.en.json`)) parts.add(`${area}.`)
  const wanted = area === firstPage.area ? firstPage.parts : parts
  current = wanted
  await aMoment(ready(getLanguage()), LIMITS.texts)
  while (!isReadable(wanted)) await new Promise<void>((goOn) => waiting.add(goOn))
}

/** The one that was last in use here, whoever was signed in. */
export const deviceLanguage = () => readLocal(LAST_LANGUAGE) || 'en'

/** The next start begins with it. */
export function rememberLanguage(code: string) {
  if (readLocal(LAST_LANGUAGE) !== code) writeLocal(LAST_LANGUAGE, code)
}

/** Tells by its version that the device holds the file for all pages behind the first. */
const HELD = 'heldTexts'
const versionOf = (code: string) => versions[`pages.${code}.json`] ?? ''

async function loadRest() {
  current = firstPage.parts = parts
  const code = getLanguage()
  await ready(code)
  writeLocal(HELD, versionOf(code))
}

/**
 * Makes a language readable, at the start the one this device used last. Settles when the first screens have
 * their texts; the rest redraws. Where it has to come over the line, it follows after `first`.
 */
export async function loadTexts(code = deviceLanguage(), first?: Promise<unknown>) {
  language.value ||= code
  rememberLanguage(code)
  await Promise.all([...new Set(['en', code])].map(loadStart))
  if (first && readLocal(HELD) !== versionOf(code)) void first.then(loadRest)
  else void loadRest()
}
