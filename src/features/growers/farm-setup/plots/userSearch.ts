import { onScopeDispose, ref, shallowRef } from 'vue'
import { call } from '@/backend'
import type { ShareUserRecord } from '../backend'

const PAUSE = 500

/** Numbers may begin with the sign of a dial code. */
const searchMethod = (text: string) => (/^[+-]?\d/.test(text) ? 'userSearchByMobileNumber' : 'userSearchByName')

/** Looks for people once the typing rests. What was typed and found stays while the page lives. */
export function useUserSearch() {
  const text = ref('')
  const found = shallowRef<readonly ShareUserRecord[]>([])
  /** Why nobody is shown: a text key. */
  const outcome = ref<string>()
  let timer: ReturnType<typeof setTimeout> | undefined
  let latest = 0

  async function search() {
    const asked = ++latest
    const wanted = text.value.trim()
    let [users, said]: [readonly ShareUserRecord[], string?] = [[]]
    try {
      if (wanted) users = (await call(searchMethod(wanted), wanted)) ?? []
      if (wanted && !users.length) said = 'share_plot_nobody_found'
    } catch {
      said = 'share_plot_search_failed'
    }
    if (asked !== latest) return
    found.value = users
    outcome.value = said
  }

  function stop() {
    clearTimeout(timer)
    latest++
  }
  onScopeDispose(stop)

  return {
    text,
    found,
    outcome,
    searchSoon() {
      clearTimeout(timer)
      timer = setTimeout(search, PAUSE)
    },
    clear() {
      stop()
      found.value = []
      outcome.value = undefined
    },
  }
}

export type UserSearch = ReturnType<typeof useUserSearch>
