/*
 * Keeps logins in memory under random tokens. Ending one also cuts the open lines that carry its
 * token.
 */
import { randomBytes } from 'node:crypto'
import { cutLines } from './lines'

const LIFETIME = 90 * 86_400_000
const logins = new Map<string, { userId: string; expires: Date }>()

export function createLogin(userId: string) {
  const token = randomBytes(32).toString('base64url')
  const expires = new Date(Date.now() + LIFETIME)
  logins.set(token, { userId, expires })
  return { token, expires }
}

export function findLogin(token: string) {
  const login = logins.get(token)
  if (login && login.expires.getTime() > Date.now()) return login
  // An unknown token and an expired one get the same answer; the expired one is also forgotten
  // now.
  logins.delete(token)
  return undefined
}

export const endLogin = (token: string | undefined) => {
  if (token && logins.delete(token)) cutLines((line) => line.token === token)
}

/** Ends the user's logins everywhere but here. */
export function endOtherLogins(userId: string, kept?: string) {
  // A Map may lose entries during its own loop: the rest are still visited.
  for (const [token, login] of logins) if (login.userId === userId && token !== kept) endLogin(token)
}
