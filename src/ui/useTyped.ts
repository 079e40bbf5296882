import { onScopeDispose, ref, watch } from 'vue'
import { useKept } from './useKept'

/** A search text, and what it was when the typing last paused. `name` tells several searches of a page apart. */
export function useTyped(pause = 500, name = 'search') {
  const { text, typed } = useKept(name, { text: ref(''), typed: ref('') })
  let timer: ReturnType<typeof setTimeout>
  watch(text, (now) => {
    clearTimeout(timer)
    timer = setTimeout(() => (typed.value = now.trim()), pause)
  })
  onScopeDispose(() => clearTimeout(timer))
  return { text, typed }
}
