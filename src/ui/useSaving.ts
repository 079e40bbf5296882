import { ref } from 'vue'
import { reportFault } from '@/errors'
import { pageName, patiently, showError, showSuccess, takeSent, tellFailed, tellSavedLate } from '@/notices'
import { maySaveOver } from './forms/overtaken'
import { whilePageIsOpen } from './whilePageIsOpen'

interface Saving<Given extends unknown[], Answer> {
  /** The call, and what has to follow it even when the page has closed meanwhile. */
  send: (...given: Given) => Promise<Answer>
  /**
   * What it takes along from outside a form's own `submit`: what `useUnsaved` or `useDraftEdits` gives, or the reference
   * of a form whose button stands elsewhere.
   */
  entries?: () => { noteSending: () => void } | null | undefined
  /** Said once the backend has taken it: a text key or words. */
  success?: string
  /** How the page goes on. Once it has closed, a toast says that all is saved. */
  done?: (answer: Answer, ...given: Given) => unknown
  /** In place of the toast with the reason, while the page is open. */
  failed?: (error: unknown) => void
  /** Nothing is saved, the page only wants to know: who has left it is told nothing. */
  isQuestion?: boolean
  /** It shows how far it is: a long wait is nothing to be told about. */
  showsProgress?: boolean
}

/**
 * The one way to save, and to ask for what a button needs: one at a time, until the page has gone on. What a form changes
 * of a stored record is looked at once more and, if others have changed it since, sent only after a yes. A refusal is
 * said in a toast and leaves the entries; where no answer comes, the user is told and may ask again. Who leaves the page
 * meanwhile learns how it ended. `save` tells whether the backend has taken it.
 */
export function useSaving<Given extends unknown[] = [], Answer = unknown>({
  send,
  entries,
  success,
  done,
  failed = showError,
  isQuestion = false,
  showsProgress = false,
}: Saving<Given, Answer>) {
  const busy = ref(false)
  const isOpen = whilePageIsOpen()

  async function save(...given: Given): Promise<boolean> {
    if (busy.value) return false
    busy.value = true
    const page = pageName()
    entries?.()?.noteSending()
    const sent = isQuestion ? undefined : takeSent()
    try {
      let answer: Answer
      try {
        if (sent?.records.length && !(await maySaveOver(sent, page, isOpen))) return false
        const sending = sent ? sent.save(() => send(...given)) : send(...given)
        answer = await patiently(sending, () => !showsProgress && (isOpen() || !isQuestion))
      } catch (error) {
        reportFault(error)
        if (!isQuestion) tellFailed(page, error, isOpen() && failed)
        else if (isOpen()) failed(error)
        return false
      }
      if (!isOpen() && done && !isQuestion) tellSavedLate(success)
      else if (success) showSuccess(success)
      if (isOpen()) await done?.(answer, ...given)
      return true
    } finally {
      busy.value = false
    }
  }

  return { busy, save }
}
