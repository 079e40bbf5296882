import { call } from '@/backend'
import { aMoment, LIMITS } from '@/limits'

let chosen: string | undefined

/** The server keeps the language of who is signed in; for others it waits until they are. */
export function tellLanguage(code: string) {
  chosen = code
  return call('changeLanguageOfuser', code).then(
    () => (chosen = undefined),
    () => {},
  )
}

/** The account takes over what was chosen before its sign-in, and keeps its own language if nothing was. */
export const bringLanguage = async () => {
  if (chosen) await aMoment(tellLanguage(chosen), LIMITS.texts)
}
