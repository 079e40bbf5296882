import { createToast } from './toast'

/** Names the empty fields of a record in a toast, in every language alike. It only informs: the caller goes on. */
export function checkParametersValid(record: object, names: string[]): null | undefined {
  const missing = names.filter((name) => !(record as Record<string, unknown>)[name])
  if (!missing.length) return null
  createToast('error', `${missing.join(',')} parameters are missing`, 'error')
}
