import { computed, ref, watch, type WatchSource } from 'vue'
import { useLoad } from '../useLoad'
import type { Pages } from './pages'

interface Options<T> {
  /** What tells an entry from the others, and where it is the same again. */
  key?: (entry: T) => unknown
  /** Entries on a page of the server. */
  size?: number
  /** An answer with fewer entries is the last. */
  endsBelow?: number
  /** What the server is told: the number of the page, or how many entries are there already. */
  askBy?: 'page' | 'count'
  /** A change of these is another search, which starts anew. */
  again?: WatchSource[]
}

interface Loaded<T> {
  items: readonly T[]
  /** How many of the server's entries, from the first on, have been asked for. */
  covered: number
  hasMore: boolean
}

const idOf = (entry: unknown) => (entry as { _id: unknown })._id

/**
 * A list that comes in pages. Asks for the first one now, for the others when told; for one at a time. Entries may move
 * between pages meanwhile: none is shown twice.
 */
export function usePages<T extends object>(
  fetchPage: (next: number) => Promise<readonly T[] | null | undefined>,
  { key = idOf, size = 10, endsBelow = size, askBy = 'page', again = [] }: Options<T> = {},
) {
  const nothing: Loaded<T> = { items: [], covered: 0, hasMore: true }
  let now = nothing
  const starts = ref(0)
  /** An entry without a key is known by all that it holds. */
  const keyOf = (entry: T) => String(key(entry) ?? JSON.stringify(entry))

  const loadNext = async () => {
    const before = now.covered
    const page = Math.floor(before / size)
    const found = (await fetchPage(askBy === 'page' ? page : before)) ?? []
    const known = new Set(now.items.map(keyOf))
    const removed = before - now.covered
    return {
      items: [...now.items, ...found.filter((entry) => !known.has(keyOf(entry)))],
      covered: (askBy === 'page' ? (page + 1) * size : before + found.length) - removed,
      hasMore: found.length >= endsBelow,
    }
  }
  const { data, state, reload } = useLoad(loadNext, [starts, ...again], { grows: true })
  watch(data, (loaded) => (now = loaded ?? nothing), { flush: 'sync' })

  const pages: Pages<T> = {
    state,
    items: computed(() => data.value?.items ?? []),
    hasMore: computed(() => data.value?.hasMore ?? true),
    loadMore() {
      if (!state.loading && now.hasMore) void reload()
    },
  }
  return {
    ...pages,
    /** Takes out what has been deleted. The entries after it move up, also on the server. */
    remove(gone: unknown) {
      const items = now.items.filter((entry) => keyOf(entry) !== String(gone))
      data.value = { ...now, items, covered: now.covered - (now.items.length - items.length) }
    },
    /** Shows at once what has been saved. */
    change(changed: unknown, fields: Partial<T>) {
      const items = now.items.map((entry) => (keyOf(entry) === String(changed) ? { ...entry, ...fields } : entry))
      data.value = { ...now, items }
    },
    /** Takes over entries as they are on the server now. Those that are not there yet go before the others. */
    update(found: readonly T[]) {
      const left = new Map(found.map((entry) => [keyOf(entry), entry]))
      const items = now.items.map((entry) => {
        const latest = left.get(keyOf(entry))
        left.delete(keyOf(entry))
        return latest ?? entry
      })
      data.value = { ...now, items: [...left.values(), ...items], covered: now.covered + left.size }
    },
    /** Asks for everything anew. */
    restart: () => void starts.value++,
  }
}
