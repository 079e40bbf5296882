import { onScopeDispose } from 'vue'

/** Tells whether what asks is still there: a late answer changes nothing on a page that has closed. */
export function whilePageIsOpen() {
  let isOpen = true
  onScopeDispose(() => (isOpen = false))
  return () => isOpen
}
