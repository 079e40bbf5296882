import { computed, onScopeDispose, ref } from 'vue'
import { call } from '@/backend'
import { useLoad } from '@/ui/useLoad'

const PAUSE = 500

/** Numbers may begin with the sign of a dial code. */
const searchMethod = (text: string) => (/^[+-]?\d/.test(text) ? 'userSearchByMobileNumber' : 'userSearchByName')

/** Looks for people once the typing rests. What was typed and found stays while the page lives. */
export function useUserSearch() {
  const text = ref('')
  const { data, error, reload, clear } = useLoad(
    async () => {
      const wanted = text.value.trim()
      return wanted ? ((await call(searchMethod(wanted), wanted)) ?? []) : undefined
    },
    [],
    { quiet: true },
  )
  let timer: ReturnType<typeof setTimeout> | undefined
  const stop = () => clearTimeout(timer)
  onScopeDispose(stop)

  return {
    text,
    found: computed(() => data.value ?? []),
    /** Why nobody is shown: a text key. */
    outcome: computed(() => {
      if (error.value) return 'share_plot_search_failed'
      return data.value?.length === 0 ? 'share_plot_nobody_found' : undefined
    }),
    searchSoon() {
      stop()
      timer = setTimeout(reload, PAUSE)
    },
    clear() {
      stop()
      clear()
    },
  }
}

export type UserSearch = ReturnType<typeof useUserSearch>
