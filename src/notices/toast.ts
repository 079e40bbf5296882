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

/** What a failed call has to say: its reason (often a text key), else its message, else a general word. */
export function errorText(error: unknown): string {
  const { reason, message } = (typeof error === 'object' && error ? error : {}) as { reason?: string; message?: string }
  const said = typeof error === 'string' ? error : reason || message
  return t(said || 'something_went_wrong')
}

/** The toast of a failed call. A rejection without any error, or for somebody who has signed out, says nothing. */
export function showError(error: unknown) {
  if (error && !(error as { silent?: boolean }).silent) createToast('error', errorText(error), 'error')
}
