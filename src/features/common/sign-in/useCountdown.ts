/*
 * Counts seconds with one interval, which stops at zero, on `end` or with its Vue scope.
 */
import { computed, onScopeDispose, ref } from 'vue'

/** Counts down from `seconds` to zero; starting again starts afresh. */
export function useCountdown(seconds: number) {
  const left = ref(0)
  let timer: ReturnType<typeof setInterval> | undefined

  const stop = () => clearInterval(timer)
  function start() {
    // Without this, a second start would leave two intervals counting the same number down.
    stop()
    left.value = seconds
    timer = setInterval(() => {
      if (--left.value <= 0) stop()
    }, 1000)
  }
  function end() {
    stop()
    left.value = 0
  }
  onScopeDispose(stop)

  const shown = computed(() => `0:${String(left.value).padStart(2, '0')}`)
  return { left, shown, start, end }
}
