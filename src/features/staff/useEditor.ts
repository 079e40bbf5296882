import { computed, nextTick, shallowRef, watch, type Ref } from 'vue'
import { useBeginning } from '@/ui/forms/overtaken'
import { useSaving } from '@/ui/useSaving'

/**
 * For an editor that saves a list or record whole, in place of the stored one. It opens once the page has shown what the
 * server has now: with what the page had read, it would undo what a colleague has changed since. What changes while it
 * is open is saved over only if one says so. `partOf` gives what it saves; of what is gone there is nothing to edit.
 */
export function useEditor<Found, What = true>(
  shown: Ref<Found | undefined>,
  read: (what: What) => Promise<Found>,
  partOf: (found: NonNullable<Found>, what: What) => unknown = (found) => found,
) {
  const edited = shallowRef<What>()
  /** For the button that was tapped: it is busy until the editor opens. */
  const opening = shallowRef<What>()
  let button: Element | null

  const { newer, begin, provideRecord } = useBeginning({
    read: async () => {
      const what = edited.value
      const found = what === undefined ? undefined : await read(what)
      return found ? partOf(found, what!) : undefined
    },
    show() {
      const what = edited.value!
      edited.value = undefined
      void edit(what)
    },
  })
  provideRecord()
  // Other forms of the page have nothing to do with it.
  watch(edited, () => (newer.value = undefined), { flush: 'sync' })

  const { busy, save: edit } = useSaving({
    isQuestion: true,
    send(what: What) {
      opening.value = what
      button = document.activeElement
      return read(what)
    },
    async done(found, what) {
      shown.value = found
      const part = found ? partOf(found, what) : undefined
      if (!part) return
      begin(part)
      // A busy button has lost the focus, which comes back to it when the editor closes.
      opening.value = undefined
      await nextTick()
      if (button instanceof HTMLElement) button.focus({ preventScroll: true })
      edited.value = what
    },
  })
  return { edited, edit, opening: computed(() => (busy.value ? opening.value : undefined)) }
}
