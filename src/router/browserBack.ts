import { watch } from 'vue'
import type { Router } from 'vue-router'
import { dropUnsaved, hasUnsaved, isSaving } from '@/notices'
import { goBack, step, takeOwnStep } from '@/session'
import { holdsBack, takeBack } from '@/ui/overlays/backStack'

/** Out of the first page, which has two entries, there may be no way back. */
function leave(by: number) {
  if (!window.history.state?.isSecond) return step(by)
  dropUnsaved()
  if (window.history.length > 2) step(by - 1)
  else goBack()
}

/** The browser's back button closes what lies open before it leaves the page, and loses no entries unasked. */
export function closeBeforeLeaving(router: Router) {
  const { history } = router.options
  let steps = 0
  history.listen((to, from, { delta }) => {
    steps = takeOwnStep() ? 0 : delta
    if (steps === -1 && to === from && !holdsBack()) step(-1)
  })
  router.beforeEach((to, from) => {
    const asked = steps
    steps = 0
    const leaves = to.path !== from.path
    if (!(asked === -1 && holdsBack()) && !(asked && leaves && hasUnsaved())) return true
    // The address comes back first.
    addEventListener('popstate', () => takeBack(() => leave(asked)), { once: true })
    return false
  })

  // From the first page back would leave the app: a second entry for it keeps the press inside.
  watch(holdsBack, (holds) => {
    const { back, isSecond } = window.history.state ?? {}
    if (holds && !back && !isSecond) history.push(router.currentRoute.value.fullPath, { back: null, isSecond: true })
  })
  addEventListener('beforeunload', (event) => (hasUnsaved() || isSaving()) && event.preventDefault())
}
