import { call } from '@/backend'

const asked = new Map<string, Promise<boolean>>()

/** Whether staff switched on the help of this name. Cards that ask for the same at once share one question. */
export function isHelpOn(identifier: string): Promise<boolean> {
  const pending = asked.get(identifier)
  if (pending) return pending
  const answer = call('getTooltipDetailsFromIdentifier', identifier)
    .then((details) => details?.status === 'ON')
    .catch(() => false) // no help is no fault worth a message
    .finally(() => asked.delete(identifier))
  asked.set(identifier, answer)
  return answer
}
