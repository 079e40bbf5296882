import { computed, onScopeDispose, ref, watch, type Ref } from 'vue'

/** The first items at once, the others in small portions, so that a long list never holds up a finger. */
export function useGradually<T>(items: Ref<readonly T[]>, portion = 5) {
  const count = ref(portion)
  let frame = 0

  function more() {
    count.value += portion
    if (count.value < items.value.length) frame = requestAnimationFrame(more)
  }
  watch(
    () => items.value.length > count.value,
    (isLonger) => {
      cancelAnimationFrame(frame)
      if (isLonger) frame = requestAnimationFrame(more)
    },
    { immediate: true },
  )
  onScopeDispose(() => cancelAnimationFrame(frame))

  return computed(() => items.value.slice(0, count.value))
}
