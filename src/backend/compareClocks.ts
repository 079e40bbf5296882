import { clockAhead } from '@/format/now'

/** Less may be the way of the answer. */
const TOLERATED = 10 * 60_000

/** Asks the host that serves the app what time it is, so that a wrong clock makes no healthy device look silent. */
export async function compareClocks() {
  const answer = await fetch('/settings.json', { method: 'HEAD', cache: 'no-store' }).catch(() => undefined)
  const ahead = Date.now() - Date.parse(answer?.headers.get('date') ?? '')
  if (Math.abs(ahead) > TOLERATED) clockAhead.value = ahead
}
