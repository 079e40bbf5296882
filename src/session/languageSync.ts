import { call, LineError, type RemoteError } from '@/backend'
import { showError } from '@/notices'
import { asTable, getLanguage, readLocal, shippedHash, updateLang, writeLocal } from '@/texts'

/** By language: the hash of the table kept on this device, and the server's current one. */
const KEPT = 'languageHash'
const CURRENT = 'serverLangHash'
const DELAY = 5000

type Hashes = Record<string, string>

function readHashes(key: string): Hashes {
  try {
    return asTable(JSON.parse(readLocal(key) ?? '{}')) ?? {}
  } catch (error) {
    localStorage.removeItem(key)
    throw error
  }
}

/** Nobody waits for texts: that the line is weak is nothing to be told here. */
function tellReason(error: unknown) {
  if ((error as RemoteError | undefined)?.reason && !(error instanceof LineError)) showError(error)
}

async function fetchLanguage(code: string) {
  const answer = await call('getLatestLang', code)
  const table = asTable(answer?.json)
  if (!answer || !table) return
  updateLang(code, table)
  // A hash stands for a table that is kept. The map is read again: another language may have come meanwhile.
  if (writeLocal(code, JSON.stringify(table)))
    writeLocal(KEPT, JSON.stringify({ ...readHashes(KEPT), [code]: answer.hash }))
}

/** Settles when the texts of a language are the server's current ones; rejects when they could not be fetched. */
export async function getAndStoreLanguage(code: string): Promise<void> {
  const [kept, current] = [readHashes(KEPT), readHashes(CURRENT)]
  // What the app brought along counts as kept: a new phone on a weak signal fetches nothing it has.
  const isCurrent = (lang: string) => current[lang] === (kept[lang] ?? (current[lang] && shippedHash(lang)))
  if (code !== 'en' && !isCurrent('en')) fetchLanguage('en').catch(tellReason)
  if (isCurrent(code)) return
  try {
    await fetchLanguage(code)
  } catch (error) {
    tellReason(error)
    throw error
  }
}

/** Asks once per start which texts have changed, and soon after fetches those in use. */
export async function keepTextsCurrent() {
  try {
    const hashes = await call('getHashOfLanguage')
    if (!Array.isArray(hashes)) return
    writeLocal(CURRENT, JSON.stringify(Object.fromEntries(hashes.map(({ lang, hash }) => [lang, hash]))))
    setTimeout(() => getAndStoreLanguage(getLanguage()).catch(() => {}), DELAY)
  } catch (error) {
    tellReason(error)
  }
}
