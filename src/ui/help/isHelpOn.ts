import { call } from '@/backend'

const asked = new Map<string, Promise<boolean>>()
/** The cards of a long list come one by one, and share the answer (ms). */
const FRESH = 60_000

/** Whether staff switched on the help of this name. */
export function isHelpOn(identifier: string): Promise<boolean> {
  const known = asked.get(identifier)
  if (known) return known
  const answer = call('getTooltipDetailsFromIdentifier', identifier).then(
    (details) => details?.status === 'ON',
    () => {
      asked.delete(identifier)
      return false // no help is no fault worth a message
    },
  )
  asked.set(identifier, answer)
  setTimeout(() => asked.delete(identifier), FRESH)
  return answer
}
