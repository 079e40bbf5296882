import { computed, shallowRef } from 'vue'
import { call, RemoteError } from '@/backend'
import { hasText } from '@/texts'
import { useLoad } from '../useLoad'

/** "Empty" has no places on record: the user types theirs. */
export type ListState = 'asking' | 'failed' | 'empty'

/** These lists say by a text's key what went wrong, in place of a reason. */
function inWords(error: unknown): never {
  const key = error instanceof RemoteError && String(error.error)
  throw key && hasText(key) ? new RemoteError(key, key) : error
}

/** A list that depends on a choice. */
function useDependentList<Item, Choice extends string[]>(
  ask: (...choice: Choice) => Promise<{ result?: Item[] } | undefined>,
) {
  const choice = shallowRef<Choice>()
  const { data, loading, error, reload } = useLoad(
    async () => choice.value && ((await ask(...choice.value).catch(inWords))?.result ?? []),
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

/**
 * The countries, the states of one and the towns of one of these, each with its district. Whoever has to type a place
 * types those within it, too.
 */
export function usePlaces() {
  const countries = useDependentList(() => call('getCountryList'))
  const states = useDependentList((country: string) => call('getStateList', country))
  const towns = useDependentList((state: string, country: string) => call('getTownList', state, country))

  const stateList = computed(() => (countries.state.value === 'empty' ? 'empty' : states.state.value))
  const pairs = computed(() =>
    towns.items.value.flatMap(({ district, towns = [] }) => towns.map((town) => ({ district, town }))),
  )
  const townList = computed(() => {
    const hasNone = stateList.value === 'empty' || (towns.items.value.length > 0 && !pairs.value.length)
    return hasNone ? 'empty' : towns.state.value
  })
  return { countries, states: { ...states, state: stateList }, towns: { ...towns, items: pairs, state: townList } }
}
