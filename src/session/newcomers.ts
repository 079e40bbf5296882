import { watch } from 'vue'
import { accountReady, isOnboarded, user } from './account'
import { currentRoute, go } from './navigation'

const START = '/get-started'

/** Whoever has not finished the onboarding is led to it, wherever they came in. */
export function leadNewcomers() {
  watch([user, accountReady], ([known, complete]) => {
    if (known && complete && !isOnboarded() && currentRoute()?.path !== START) void go(START, { replace: true })
  })
}
