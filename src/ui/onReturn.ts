import { onScopeDispose } from 'vue'

/** For what may have changed while nobody looked: whenever somebody comes back to the app, as long as the page is open. */
export function onReturn(act: () => unknown) {
  const look = () => void (document.hidden || act())
  document.addEventListener('visibilitychange', look)
  onScopeDispose(() => document.removeEventListener('visibilitychange', look))
}
