import { onScopeDispose, reactive, readonly, ref, shallowRef, watch, type WatchSource } from 'vue'
import { LIMITS } from '@/limits'
import { showError } from '@/notices'

export const SLOW_AFTER = LIMITS.told

interface Options {
  /** The reason of a failure shows in the page only, not as a toast too. */
  quiet?: boolean
}

/**
 * Loads now and whenever `again` changes. An answer that a newer request or the page's end has overtaken is dropped.
 * `load` is told whether the user asked anew: then nothing kept may answer.
 */
export function useLoad<T>(
  load: (anew: boolean) => T | Promise<T>,
  again: WatchSource[] = [],
  { quiet = false }: Options = {},
) {
  const data = shallowRef<T>()
  const error = shallowRef<unknown>()
  const loading = ref(false)
  const slow = ref(false)
  let latest = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  async function ask(anew: boolean) {
    const request = ++latest
    clearTimeout(timer)
    timer = setTimeout(() => (slow.value = true), LIMITS.told)
    loading.value = true
    slow.value = false
    error.value = undefined
    try {
      const answer = await load(anew)
      if (request === latest) data.value = answer
    } catch (reason) {
      if (request !== latest) return
      error.value = reason || new Error()
      if (!quiet) showError(reason)
    } finally {
      if (request === latest) {
        clearTimeout(timer)
        loading.value = slow.value = false
      }
    }
  }

  /** Asks once more; what is shown stays until the answer comes. */
  const reload = () => ask(true)

  watch(again, () => {
    data.value = undefined
    void ask(false)
  })
  void ask(false)

  onScopeDispose(() => {
    latest++
    clearTimeout(timer)
  })

  /** For `<LoadState :state>`. */
  const state = readonly(reactive({ data, error, loading, slow, reload }))
  return { data, error, loading, slow, reload, state }
}

export interface LoadingState {
  readonly data: unknown
  readonly error: unknown
  readonly loading: boolean
  readonly slow: boolean
  readonly reload: () => Promise<void>
}
