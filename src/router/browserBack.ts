import type { Router } from 'vue-router'
import { hasUnsaved } from '@/notices'
import { step, takeOwnStep } from '@/session'
import { holdsBack, takeBack } from '@/ui/overlays/backStack'

/** The browser's back button closes what lies open before it leaves the page, and loses no entries unasked. */
export function closeBeforeLeaving(router: Router) {
  let steps = 0
  router.options.history.listen((_to, _from, { delta }) => {
    steps = takeOwnStep() ? 0 : delta
  })
  router.beforeEach((to, from) => {
    const asked = steps
    steps = 0
    const leaves = to.path !== from.path
    if (!(asked === -1 && holdsBack()) && !(asked && leaves && hasUnsaved())) return true
    // The address comes back first.
    addEventListener('popstate', () => takeBack(() => step(asked)), { once: true })
    return false
  })
  addEventListener('beforeunload', (event) => hasUnsaved() && event.preventDefault())
}
