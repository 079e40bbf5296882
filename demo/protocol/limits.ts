import { fail } from './caller'
import { ShortLived } from './shortLived'

const MINUTE = 60_000
const LONGEST = 60 * MINUTE

const counts = new ShortLived<{ count: number; until: number }>(LONGEST, 100_000)

/** Counts what happens under a key, and refuses when it is too much. What turns out to be harmless can be taken back. */
export function limit(key: string, most: number, minutes: number) {
  let entry = counts.get(key)
  if (!entry || entry.until < Date.now()) {
    entry = { count: 0, until: Date.now() + minutes * MINUTE }
    counts.set(key, entry)
  }
  if (entry.count >= most) fail('too-many-requests', 'too_many_tries')
  entry.count++
  return () => void entry.count--
}
