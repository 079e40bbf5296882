import { randomInt } from 'node:crypto'
import { ShortLived } from './shortLived'

const VALID_FOR = 15 * 60_000
const MOST_TRIES = 5

type Purpose = 'sign-up' | 'reset'
const codes = new ShortLived<{ code: string; tries: number }>(VALID_FOR)

/** The demo's text message: a line on the console. DEMO_CODE makes every code the same. */
export function sendCode(purpose: Purpose, mobile: string) {
  const code = process.env.DEMO_CODE || String(randomInt(1_000_000)).padStart(6, '0')
  codes.set(`${purpose} ${mobile}`, { code, tries: 0 })
  console.log(`One-time code for ${mobile}: ${code}`)
}

/** A right code stays valid, a code that was guessed at too often doesn't. */
export function isCode(purpose: Purpose, mobile: string, code: unknown) {
  const known = codes.get(`${purpose} ${mobile}`)
  if (!known || known.tries >= MOST_TRIES) return false
  if (known.code === code) return true
  known.tries++
  return false
}

export const useUpCode = (purpose: Purpose, mobile: string) => void codes.delete(`${purpose} ${mobile}`)
