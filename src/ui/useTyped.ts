import { onScopeDispose, ref, watch } from 'vue'

const PAUSE = 500

/** A search text, and what it was when the typing last paused. */
export function useTyped() {
  const text = ref('')
  const typed = ref('')
  let timer: ReturnType<typeof setTimeout>
  watch(text, (now) => {
    clearTimeout(timer)
    timer = setTimeout(() => (typed.value = now.trim()), PAUSE)
  })
  onScopeDispose(() => clearTimeout(timer))
  return { text, typed }
}
