import { hasInjectionContext, inject, onScopeDispose, type InjectionKey } from 'vue'

/** What was asked of a page: its searches, filters and choices, by name. */
export type Kept = Map<string, object>

/** Of the page that is shown now. */
export const KEPT: InjectionKey<() => Kept> = Symbol('kept')

/**
 * State that is still there for who comes back to the page: a search, a filter, the page of a table. `name` tells it
 * from the others on the page.
 */
export function useKept<State extends object>(name: string, start: State): State {
  const shown = hasInjectionContext() ? inject(KEPT, undefined) : undefined
  const kept = shown?.()
  if (!shown || !kept) return start
  if (!kept.has(name)) kept.set(name, start)
  // What closes while its page stays begins anew the next time.
  onScopeDispose(() => void (shown() === kept && kept.delete(name)))
  return kept.get(name) as State
}
