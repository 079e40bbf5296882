import { onScopeDispose, watch, type Ref } from 'vue'

/**
 * Brings the last part of a list into view, and keeps it there while pictures above it grow, until the user scrolls on
 * their own.
 */
export function useNewestInView(list: Readonly<Ref<HTMLElement | null>>, isReady: () => boolean) {
  const show = () => list.value?.lastElementChild?.scrollIntoView({ block: 'start' })
  const growth = new ResizeObserver(show)
  const leave = new AbortController()

  function end() {
    growth.disconnect()
    leave.abort()
  }
  for (const act of ['pointerdown', 'wheel', 'keydown'])
    addEventListener(act, end, { signal: leave.signal, capture: true, passive: true })

  watch([list, isReady], ([element, ready]) => element && ready && growth.observe(element), { flush: 'post' })
  onScopeDispose(end)
}
