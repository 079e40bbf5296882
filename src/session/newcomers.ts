import { watch } from 'vue'
import { isOnboarded, user } from './account'
import { currentRoute, go, isKnown } from './navigation'

const START = '/get-started'

/** Whoever has not finished the onboarding is led to it, wherever they came in. */
export function leadNewcomers() {
  watch(user, (known) => {
    if (known && !isOnboarded() && currentRoute()?.path !== START && isKnown(START)) void go(START, { replace: true })
  })
}
