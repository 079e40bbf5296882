/*
 * Serves search results as growing pages: each further page repeats the search with a higher
 * limit.
 */
import { computed, ref, type Ref } from 'vue'
import { call } from '@/backend'
import type { Pages } from '@/ui/lists/pages'
import { useLoad } from '@/ui/useLoad'
import type { HelpArticle } from '../backend'

const STEP = 10
export const SHORTEST = 3

/** Articles that hold some words. The server always answers from the first match on, up to a growing limit. */
export function useArticleSearch(words: Readonly<Ref<string>>): Pages<HelpArticle> {
  const limit = ref(STEP)
  const { data, state } = useLoad(async () => {
    if (words.value.length < SHORTEST) return { items: [], hasMore: false }
    // Kept from before the call, so the answer is measured against the limit it was asked with.
    const most = limit.value
    const items = (await call('searchArticles', words.value, most)) ?? []
    // With a limit of 10, ten items suggest more and seven don't.
    return { items, hasMore: items.length >= most }
  }, [words])

  return {
    state,
    items: computed(() => data.value?.items ?? []),
    hasMore: computed(() => data.value?.hasMore ?? true),
    loadMore() {
      if (state.loading || !data.value?.hasMore) return
      // Ten items shown make the next limit 20.
      limit.value = data.value.items.length + STEP
      void state.reload()
    },
  }
}
