import { onScopeDispose, ref, watch } from 'vue'

/** A search text, and what it was when the typing last paused. */
export function useTyped(pause = 500) {
  const text = ref('')
  const typed = ref('')
  let timer: ReturnType<typeof setTimeout>
  watch(text, (now) => {
    clearTimeout(timer)
    timer = setTimeout(() => (typed.value = now.trim()), pause)
  })
  onScopeDispose(() => clearTimeout(timer))
  return { text, typed }
}
