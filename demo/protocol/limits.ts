import { fail } from './caller'

const counts = new Map<string, { count: number; until: number }>()

/** Counts what happens under a key, and refuses when it is too much. */
export function limit(key: string, most: number, minutes: number) {
  const now = Date.now()
  const known = counts.get(key)
  const entry = known && known.until > now ? known : { count: 0, until: now + minutes * 60_000 }
  entry.count++
  counts.set(key, entry)
  if (entry.count > most) fail('too-many-requests', 'too_many_tries')
}
