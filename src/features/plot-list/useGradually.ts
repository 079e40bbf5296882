import { computed, onScopeDispose, ref, watch, type Ref } from 'vue'
import { whenIdle } from '@/ui/whenIdle'

/** What fills the screen. */
const FIRST = 2

/**
 * The first items at once, then one at a time: when the phone is idle, or at once while the end of what is there is
 * near the screen. Between two, fingers and answers have their turn.
 */
export function useGradually<T>(items: Ref<readonly T[]>, end: Ref<HTMLElement | null>) {
  const count = ref(FIRST)
  const isLonger = computed(() => items.value.length > count.value)
  let callOff = () => {}
  let isNear = false

  function next() {
    callOff()
    if (!isLonger.value) return
    if (isNear) {
      const frame = requestAnimationFrame(more)
      callOff = () => cancelAnimationFrame(frame)
    } else callOff = whenIdle(more)
  }
  const more = () => void count.value++
  watch([isLonger, count], next, { immediate: true, flush: 'post' })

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

  return computed(() => items.value.slice(0, count.value))
}
