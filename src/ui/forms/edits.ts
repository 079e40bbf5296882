import { inject, provide, watch, type InjectionKey } from 'vue'
import { sent, useEntries } from '@/notices'

const EDITED: InjectionKey<() => void> = Symbol('edited')

/**
 * Knows whether a form holds entries that the backend has not taken. Its own events and its fields tell; what a form
 * inside it takes is an entry, too.
 */
export function provideEdits(form: () => Element | null) {
  const around = inject(EDITED, undefined)
  const { note, forget } = useEntries(form)
  function noteEdit() {
    note()
    sent.delete(forget)
  }
  provide(EDITED, noteEdit)
  function noteSending() {
    sent.add(forget)
    around?.()
  }
  return { noteEdit, noteSending }
}

/** For what changes an entry without an event that the form hears. */
export const useNoteEdit = () => inject(EDITED, () => {})

/** For a field whose choice is made elsewhere, where the form hears nothing of it. */
export function useChoiceEdits(open: () => boolean, shown: () => unknown) {
  const noteEdit = useNoteEdit()
  let before: unknown
  watch(
    open,
    (isOpen) => {
      if (isOpen) before = shown()
      else if (shown() !== before) noteEdit()
    },
    { flush: 'post' },
  )
}

/** For what is written in several places and kept in one draft: the next save takes it as it is. */
export function useDraftEdits(draft: () => unknown) {
  const { noteEdit, noteSending } = provideEdits(() => null)
  watch(draft, () => [noteEdit(), noteSending()], { deep: true })
}
