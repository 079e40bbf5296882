import { shallowRef } from 'vue'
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

/** Why the backend does not give what was asked for. Trouble on the way has no such reason. */
export function refusalText(error: unknown): string | undefined {
  const { error: code, reason } = (error ?? {}) as { error?: unknown; reason?: unknown }
  return [401, 403, 404].includes(Number(code)) && typeof reason === 'string' && reason ? t(reason) : undefined
}

/** The toast of a failed call. A rejection without any error, or for somebody who has signed out, says nothing. */
export function showError(error: unknown) {
  if (error && !(error as { silent?: boolean }).silent) createToast('error', errorText(error), 'error')
}
