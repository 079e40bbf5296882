import { computed, ref, watch } from 'vue'
import type { Publications } from '@/backend/call'
import { usePublication } from '../usePublication'
import type { Pages } from './pages'

/**
 * A publication whose limit grows while one scrolls, for `<EntryList :pages>`. What is shown stays until the next
 * answer; another search, anything in `params` but the limit, starts anew.
 */
export function useGrowingList<P extends keyof Publications, T>(
  name: P,
  params: (limit: number) => Parameters<Publications[P]>,
  read: () => readonly T[],
  step = 10,
): Pages<T> {
  const limit = ref(step)
  const question = () => params(0)
  watch(
    () => JSON.stringify(question()),
    () => (limit.value = step),
    { flush: 'sync' },
  )
  const { data, state } = usePublication(name, () => params(limit.value), read, question)
  const items = computed(() => data.value ?? [])
  const hasMore = computed(() => state.loading || items.value.length >= limit.value)

  return {
    state,
    items,
    hasMore,
    loadMore() {
      if (!state.loading && hasMore.value) limit.value += step
    },
  }
}
