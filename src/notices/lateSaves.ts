import { ref } from 'vue'
import { showSuccess } from './toast'

/** Counts what was saved after its page had closed: the page one has gone on to may show it, and asks anew. */
export const lateSaves = ref(0)

/** To who has left the page. */
export function tellSavedLate(words = 'saved_late') {
  lateSaves.value++
  showSuccess(words)
}
