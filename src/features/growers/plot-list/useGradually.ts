import { computed, onScopeDispose, ref, watch, type Ref } from 'vue'
import { firstScreen } from '@/ui/firstScreen'
import { whenIdle } from '@/ui/whenIdle'

/** So many items fill the screen of a phone. */
export const FILLS_SCREEN = 2
/** More would fill the memory of a cheap phone for nobody. */
const MOST_AHEAD = 100
/** While a finger scrolls, the next frame is due sooner (ms). */
const CALM = 18

/**
 * The first items at once, then, once the first screen is complete, one at a time: when the phone is idle, or at once
 * while the end of what is there is near the screen. Between two, fingers and answers have their turn. A very long list
 * goes on only for who scrolls there, and then far enough that they don't stop at each few items.
 *
 * An idle phone also lays each item out before it is seen (`laidOut` counts them), so that scrolling finds it ready.
 */
export function useGradually<T>(items: Ref<readonly T[]>, end: Ref<HTMLElement | null>) {
  const count = ref(FILLS_SCREEN)
  const laidOut = ref(0)
  const isLonger = computed(() => items.value.length > count.value)
  const isBehind = computed(() => laidOut.value < Math.min(count.value, items.value.length, MOST_AHEAD))
  const mayGoOn = ref(false)
  void firstScreen.then(() => (mayGoOn.value = true))
  let callOff = () => {}
  let isNear = false
  /** What has been near the screen. */
  let reached = 0

  function next() {
    callOff()
    if (!mayGoOn.value) return
    if (isNear) reached = count.value
    if (isLonger.value && isNear) {
      const frame = requestAnimationFrame(more)
      callOff = () => cancelAnimationFrame(frame)
    } else if (isBehind.value) callOff = whenIdle(() => void laidOut.value++, CALM)
    else if (isLonger.value && count.value < reached + MOST_AHEAD) callOff = whenIdle(more, CALM)
  }
  const more = () => void count.value++
  watch([mayGoOn, isLonger, isBehind, count, laidOut], next, { immediate: true, flush: 'post' })

  const margin = '100%'
  const nearby: IntersectionObserverInit & { scrollMargin: string } = { rootMargin: margin, scrollMargin: margin }
  const observer = new IntersectionObserver((entries) => {
    isNear = entries.at(-1)!.isIntersecting
    if (isNear) next()
  }, nearby)
  watch(end, (element, before) => {
    if (before) observer.unobserve(before)
    if (element) observer.observe(element)
  })
  onScopeDispose(() => {
    callOff()
    observer.disconnect()
  })

  return { shown: computed(() => items.value.slice(0, count.value)), laidOut }
}
