import { RemoteError } from '@/backend'
import { createToast } from '@/notices'
import { user } from '@/session'
import { localization } from '@/texts'

/** The controller speaks the language of the user's profile, whatever the app shows. */
const say = (style: 'error' | 'success', key: string) =>
  createToast(style, localization(key, user.value?.profile?.lang), style)

export const sayDone = (key: string) => say('success', key)
export const sayRefused = (reason?: string) => say('error', reason || 'something_went_wrong')

export function sayFailed(error: unknown) {
  if (!(error instanceof RemoteError)) sayRefused()
  else if (!error.silent) sayRefused(error.reason)
}
