import { onScopeDispose, ref } from 'vue'
import { createToast, patiently, showError } from '@/notices'
import { t } from '@/texts'

interface Saving<Given extends unknown[], Answer> {
  /** The call, and what has to follow it even when the page has closed meanwhile. */
  send: (...given: Given) => Promise<Answer>
  /** Said once the backend has taken it: a text key or words. */
  success?: string
  /** How the page goes on. Not called once it has closed. */
  done?: (answer: Answer, ...given: Given) => unknown
  /** In place of the toast with the reason. */
  failed?: (error: unknown) => void
  /** It shows how far it is: a long wait is nothing to be told about. */
  showsProgress?: boolean
}

/**
 * The one way to save, and to ask for what a button needs: one at a time, until the page has gone on. A refusal is
 * said in a toast and leaves the entries; where no answer comes, the user is told and may ask again. `save` tells
 * whether the backend has taken it.
 */
export function useSaving<Given extends unknown[] = [], Answer = unknown>({
  send,
  success,
  done,
  failed = showError,
  showsProgress = false,
}: Saving<Given, Answer>) {
  const busy = ref(false)
  let isOpen = true
  onScopeDispose(() => (isOpen = false))

  async function save(...given: Given): Promise<boolean> {
    if (busy.value) return false
    busy.value = true
    try {
      let answer: Answer
      try {
        answer = await patiently(send(...given), () => !showsProgress)
      } catch (error) {
        failed(error)
        return false
      }
      if (success) createToast('success', t(success), 'success')
      if (isOpen) await done?.(answer, ...given)
      return true
    } finally {
      busy.value = false
    }
  }

  return { busy, save }
}
