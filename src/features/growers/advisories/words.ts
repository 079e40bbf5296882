import type { Params } from '@/texts'
import type { Advisory } from './advise'

/** A value that a text names and nobody knows stands as a dash. */
export function words(text: string, values: Params): Advisory {
  const params = { ...values }
  for (const [, name] of text.matchAll(/__([A-Za-z]\w*?)__/g)) if ((params[name!] ?? '') === '') params[name!] = '—'
  return { text, params }
}
