import { inject, provide, watch, type InjectionKey } from 'vue'
import { useEntries } from '@/notices'
import { useRecord } from './overtaken'

const EDITED: InjectionKey<() => void> = Symbol('edited')

/**
 * Knows whether a form holds entries that the backend has not taken, and which record of its page they change. Its own
 * events and its fields tell; what a form inside it takes is an entry, too.
 */
export function provideEdits(form: () => Element | null, isFilter = () => false, record = useRecord()) {
  const around = inject(EDITED, undefined)
  const { note, noteSending } = useEntries(form, record)
  const noteEdit = () => void (isFilter() || note())
  provide(EDITED, noteEdit)
  return {
    record,
    noteEdit,
    noteSending() {
      noteSending()
      around?.()
    },
  }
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

/** For what is written in several places and kept in one draft: the `entries` of the save. */
export function useDraftEdits(draft: () => unknown) {
  const { record, noteEdit, noteSending } = provideEdits(() => null)
  watch(draft, noteEdit, { deep: true })
  return { record, noteSending }
}
