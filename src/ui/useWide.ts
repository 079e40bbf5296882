import { onScopeDispose, ref } from 'vue'

/** Whether the screen has room for all cards at once, also after it was turned. */
export function useWide() {
  const query = matchMedia('(width >= 1000px)')
  const isWide = ref(query.matches)
  const look = () => (isWide.value = query.matches)
  query.addEventListener('change', look)
  onScopeDispose(() => query.removeEventListener('change', look))
  return isWide
}
