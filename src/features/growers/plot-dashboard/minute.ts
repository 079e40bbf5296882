import { onScopeDispose, shallowRef, watchEffect } from 'vue'
import { now } from '@/format'

/** The present minute. What shows an age or says "today" follows it. */
export const minute = shallowRef(now())

/** Keeps the minute up to date as long as the component that is being set up lives. */
export function followMinute() {
  const look = () => {
    minute.value = now()
  }
  watchEffect(look)
  const timer = setInterval(look, 60_000)
  document.addEventListener('visibilitychange', look)
  onScopeDispose(() => {
    clearInterval(timer)
    document.removeEventListener('visibilitychange', look)
  })
}
