import type { Router } from 'vue-router'
import { takeOwnStep } from '@/session'
import { closingTop } from '@/ui/overlays/backStack'

/** The browser's back button closes what lies open over the page, as the phone's does, and what was entered stays. */
export function closeBeforeLeaving(router: Router) {
  let close: (() => void) | undefined
  router.options.history.listen((_to, _from, { delta }) => {
    const isOwn = takeOwnStep()
    close = delta === -1 && !isOwn ? closingTop() : undefined
  })
  router.beforeEach(() => {
    if (!close) return true
    // The address comes back first.
    addEventListener('popstate', close, { once: true })
    close = undefined
    return false
  })
}
