import { onScopeDispose, ref, shallowRef } from 'vue'
import { call } from '@/backend'
import type { ShareUserRecord } from '../backend'

const PAUSE = 500

/** Numbers may begin with the sign of a dial code. */
export const searchMethod = (text: string) => (/^[+-]?\d/.test(text) ? 'userSearchByMobileNumber' : 'userSearchByName')

/** Looks for people once the typing rests. What was typed and found stays while the page lives. */
export function useUserSearch() {
  const text = ref('')
  const found = shallowRef<readonly ShareUserRecord[]>([])
  let timer: ReturnType<typeof setTimeout> | undefined
  let latest = 0

  async function search() {
    const asked = ++latest
    const wanted = text.value.trim()
    const users = wanted ? await call(searchMethod(wanted), wanted).catch(() => []) : []
    if (asked === latest) found.value = users ?? []
  }

  function stop() {
    clearTimeout(timer)
    latest++
  }
  onScopeDispose(stop)

  return {
    text,
    found,
    searchSoon() {
      clearTimeout(timer)
      timer = setTimeout(search, PAUSE)
    },
    clear() {
      stop()
      found.value = []
    },
  }
}

export type UserSearch = ReturnType<typeof useUserSearch>
