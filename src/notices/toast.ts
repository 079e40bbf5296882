import { shallowRef } from 'vue'
import { LineError } from '@/errors'
import { until } from '@/limits'
import { t } from '@/texts'

export interface Toast {
  id: string
  message: string
  style: string
  visible: boolean
}

export const toast = shallowRef<Toast>()

/** One toast at a time; the style, not the kind, decides look and duration. */
export function createToast(kind?: string, message?: string | null, style = '') {
  if (!kind || !message) return
  const shown: Toast = { id: `${kind}-${Date.now()}`, message, style, visible: true }
  toast.value = shown
  setTimeout(
    () => {
      if (toast.value === shown) toast.value = { ...shown, visible: false }
    },
    style === 'error' ? 5000 : 3000,
  )
}

export const showSuccess = (key: string) => createToast('success', t(key), 'success')

/**
 * What a failed call has to say: the reason that came with it, often a text key. Any other error speaks to developers,
 * and the user reads one general sentence.
 */
export function errorText(error: unknown): string {
  const said = typeof error === 'string' ? error : (error as { reason?: unknown } | null | undefined)?.reason
  return t((typeof said === 'string' && said) || 'something_went_wrong')
}

/** What a page says in place of what did not come. Only errors of the line blame the line. */
export const failureText = (error: unknown): { icon: 'offline' | 'alert'; text: string } =>
  error instanceof LineError
    ? { icon: 'offline', text: t('load_failed_help') }
    : { icon: 'alert', text: errorText(error) }

/** The toast of a failed call. A rejection without any error, or for somebody who has signed out, says nothing. */
export function showError(error: unknown) {
  if (error && !(error as { silent?: boolean }).silent) createToast('error', errorText(error), 'error')
}

/** The toast of a failed load, whose page says so, too: a success is read first. */
export async function showLoadError(error: unknown, isWanted: () => boolean) {
  await until(() => !(toast.value?.visible && toast.value.style === 'success'))
  if (isWanted()) showError(error)
}
