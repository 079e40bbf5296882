import { watch } from 'vue'
import { holdScreen } from '@/notices'
import { accountReady, isOnboarded, user } from './account'
import { currentRoute, go } from './navigation'
import { rightAfterOnboarding } from './sessionValues'

const START = '/get-started'

/** Whoever has not finished the onboarding is led to it, wherever they came in. Nothing else speaks until they know their way. */
export function leadNewcomers() {
  watch(
    [user, accountReady],
    ([known, complete]) => {
      if (known && complete && !isOnboarded() && currentRoute()?.path !== START) void go(START, { replace: true })
    },
    { immediate: true },
  )
  watch(rightAfterOnboarding, (isNew, _, onCleanup) => isNew && onCleanup(holdScreen()))
}
