import { ref, shallowRef, onScopeDispose } from 'vue'
import { call } from '@/backend'
import { showError } from '@/notices'

/** "Empty" has no places on record: the user types theirs. */
export type ListState = 'asking' | 'failed' | 'empty'

/** A list that depends on a choice. The answer for an earlier choice never fills it. */
function useDependentList<Item, Choice extends string[]>(
  ask: (...choice: Choice) => Promise<{ result?: Item[] } | undefined>,
) {
  const items = shallowRef<Item[]>([])
  const state = ref<ListState>()
  let choice: Choice | undefined
  let latest = 0

  function clear() {
    latest++
    items.value = []
    state.value = undefined
  }

  async function load(...asked: Choice) {
    clear()
    choice = asked
    const request = latest
    state.value = 'asking'
    try {
      const answer = await ask(...asked)
      if (request !== latest) return
      items.value = answer?.result ?? []
      state.value = items.value.length ? undefined : 'empty'
    } catch (error) {
      if (request !== latest) return
      state.value = 'failed'
      showError(error)
    }
  }
  onScopeDispose(clear)

  return { items, state, load, clear, reload: () => (choice ? load(...choice) : undefined) }
}

export const useCountries = () => useDependentList(() => call('getCountryList'))
export const useStates = () => useDependentList((country: string) => call('getStateList', country))
export const useTowns = () => useDependentList((state: string, country: string) => call('getTownList', state, country))
