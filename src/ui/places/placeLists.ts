import { computed, shallowRef } from 'vue'
import { call } from '@/backend'
import { useLoad } from '../useLoad'

/** "Empty" has no places on record: the user types theirs. */
export type ListState = 'asking' | 'failed' | 'empty'

/** A list that depends on a choice. */
function useDependentList<Item, Choice extends string[]>(
  ask: (...choice: Choice) => Promise<{ result?: Item[] } | undefined>,
) {
  const choice = shallowRef<Choice>()
  const { data, loading, error, reload } = useLoad(
    async () => choice.value && ((await ask(...choice.value))?.result ?? []),
    [choice],
  )
  const state = computed((): ListState | undefined => {
    if (loading.value) return choice.value && 'asking'
    if (error.value) return 'failed'
    return data.value?.length === 0 ? 'empty' : undefined
  })

  return {
    items: computed(() => data.value ?? []),
    state,
    load: (...chosen: Choice) => void (choice.value = chosen),
    clear: () => void (choice.value = undefined),
    reload,
  }
}

export const useCountries = () => useDependentList(() => call('getCountryList'))
export const useStates = () => useDependentList((country: string) => call('getStateList', country))
export const useTowns = () => useDependentList((state: string, country: string) => call('getTownList', state, country))
