import { createHash, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'
import { sampleUsers, userByMobile } from '../world'
import type { Caller } from './caller'
import { limit } from './limits'

/** Clients that sign in send the digest, those that register the password itself: the digest's hash fits both. */
export const passwordDigest = (password: string) => createHash('sha256').update(password).digest('hex')

export const isDigest = (value: unknown): value is string => typeof value === 'string' && /^[0-9a-f]{64}$/.test(value)

const scramble = (digest: string, salt: string) => scryptSync(digest, salt, 32, { N: 1024 })

const hashes = new Map<string, { salt: string; hash: Buffer }>()

export function setPassword(userId: string, digest: string) {
  const salt = randomBytes(16).toString('hex')
  hashes.set(userId, { salt, hash: scramble(digest, salt) })
}

export function isPassword(userId: string, digest: unknown) {
  const known = hashes.get(userId)
  return !!known && isDigest(digest) && timingSafeEqual(known.hash, scramble(digest, known.salt))
}

/**
 * Ends the call unless this is the user's password. Tries are counted before it is looked at: after too many wrong ones
 * not even the right one opens.
 */
export function provePassword(
  { line, fail }: Pick<Caller, 'line' | 'fail'>,
  userId: string | undefined,
  digest: unknown,
) {
  const pardons = [limit(`wrong passwords from ${line.address}`, 100, 5)]
  if (userId) pardons.push(limit(`wrong passwords for ${userId}`, 10, 5))
  if (!userId || !isPassword(userId, digest)) fail(403, 'wrong_password')
  pardons.forEach((pardon) => pardon())
}

for (const { mobile, password } of sampleUsers) setPassword(userByMobile(mobile)!._id, passwordDigest(password))
