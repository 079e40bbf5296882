import { computed, nextTick, shallowRef } from 'vue'
import { useSaving } from '@/ui/useSaving'

/**
 * For an editor that saves a list or record whole, in place of the stored one. It opens once `refresh` has shown what the
 * server has now: with what the page had read, it would undo what a colleague has changed since. Of what is gone, for
 * which `refresh` answers nothing, there is nothing to edit.
 */
export function useEditor<What = true>(refresh: (what: What) => Promise<unknown>) {
  const edited = shallowRef<What>()
  /** For the button that was tapped: it is busy until the editor opens. */
  const opening = shallowRef<What>()
  let button: Element | null

  const { busy, save: edit } = useSaving({
    isQuestion: true,
    send(what: What) {
      opening.value = what
      button = document.activeElement
      return refresh(what)
    },
    async done(found, what) {
      if (!found) return
      // A busy button has lost the focus, which comes back to it when the editor closes.
      opening.value = undefined
      await nextTick()
      if (button instanceof HTMLElement) button.focus({ preventScroll: true })
      edited.value = what
    },
  })
  return { edited, edit, opening: computed(() => (busy.value ? opening.value : undefined)) }
}
