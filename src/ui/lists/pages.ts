import type { Ref } from 'vue'
import type { LoadingState } from '../useLoad'

/** A long list that comes bit by bit, as `<EntryList>` shows it. */
export interface Pages<T = unknown> {
  state: LoadingState
  items: Readonly<Ref<readonly T[]>>
  hasMore: Readonly<Ref<boolean>>
  loadMore(): void
}
