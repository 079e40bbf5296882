import { onScopeDispose } from 'vue'
import { goBack } from '@/session'
import { onBack } from './overlays/backStack'

/**
 * While the page is there, the back arrow of the app's top bar and the phone's back button ask `handle` first. They
 * go back in history only when it answers false.
 */
export function useTopBack(handle: () => boolean) {
  function takeOver(event: MouseEvent) {
    if ((event.target as Element).closest('#top-nav-back') && handle()) event.preventDefault()
  }
  document.addEventListener('click', takeOver, true)
  const release = onBack(() => {
    if (!handle()) goBack()
  })
  onScopeDispose(() => {
    document.removeEventListener('click', takeOver, true)
    release()
  })
}
