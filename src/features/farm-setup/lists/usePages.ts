import { computed, watch } from 'vue'
import { useLoad } from '@/ui/useLoad'

const PAGE = 10

interface Entry {
  _id: string
}

interface Loaded<T> {
  items: readonly T[]
  /** The page to ask for next. */
  next: number
  hasMore: boolean
}

/** Joins a page to what is there. Entries may have moved between pages since the one before was loaded. */
export function withPage<T extends Entry>({ items, next }: Loaded<T>, asked: number, page: readonly T[]): Loaded<T> {
  const known = new Set(items.map(({ _id }) => _id))
  const all = [...items, ...page.filter(({ _id }) => !known.has(_id))]
  const hasNew = all.length > items.length
  return {
    items: all,
    next: hasNew ? Math.floor(all.length / PAGE) : Math.max(next, asked + 1),
    hasMore: page.length >= PAGE,
  }
}

/** The entries after it move up, so that the next page begins within what is there. */
export function withoutEntry<T extends Entry>(loaded: Loaded<T>, id: string): Loaded<T> {
  const items = loaded.items.filter(({ _id }) => _id !== id)
  return { ...loaded, items, next: Math.floor(items.length / PAGE) }
}

/** A list that comes in pages. Asks for the first one now, for the others when told; for one at a time. */
export function usePages<T extends Entry>(fetchPage: (page: number) => Promise<readonly T[]>) {
  let now: Loaded<T> = { items: [], next: 0, hasMore: true }

  const { data, state, reload } = useLoad(async () => {
    const asked = now.next
    const page = await fetchPage(asked)
    return withPage(now, asked, page)
  })
  watch(data, (loaded) => loaded && (now = loaded), { flush: 'sync' })

  return {
    state,
    items: computed(() => data.value?.items ?? []),
    hasMore: computed(() => data.value?.hasMore ?? true),
    loadMore() {
      if (!state.loading && now.hasMore) void reload()
    },
    remove(id: string) {
      data.value = withoutEntry(now, id)
    },
  }
}

export type Pages = Pick<ReturnType<typeof usePages>, 'state' | 'items' | 'hasMore' | 'loadMore'>
