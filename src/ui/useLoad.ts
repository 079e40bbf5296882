import { onScopeDispose, reactive, readonly, ref, shallowRef, watch, type WatchSource } from 'vue'
import { reportFault } from '@/errors'
import { LIMITS } from '@/limits'
import { hasUnsaved, showError } from '@/notices'
import { lateSaves } from './useSaving'

interface Options {
  /** The reason of a failure shows in the page only, not as a toast too. */
  quiet?: boolean
  /** Each answer adds to those before: after a save that ended late, the first one is asked for again. */
  grows?: boolean
}

/**
 * Loads now and whenever `again` changes. An answer that a newer request or the page's end has overtaken is dropped.
 * `load` is told whether the user asked anew: then nothing kept may answer. What may be missing holds nothing up: `load`
 * hands to `meanwhile` what it has without it.
 */
export function useLoad<T>(
  load: (anew: boolean, meanwhile: (found: T) => void) => T | Promise<T>,
  again: WatchSource[] = [],
  { quiet = false, grows = false }: Options = {},
) {
  const data = shallowRef<T>()
  const error = shallowRef<unknown>()
  const loading = ref(false)
  const slow = ref(false)
  let latest = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  async function ask(anew: boolean, isQuiet = quiet) {
    const request = ++latest
    clearTimeout(timer)
    timer = setTimeout(() => (slow.value = true), LIMITS.told)
    loading.value = true
    slow.value = false
    error.value = undefined

    const isFirst = data.value === undefined
    let part: T | undefined
    let isSettled = false
    function showPart() {
      if (isFirst && request === latest && loading.value && part !== undefined) data.value = part
    }
    function settle() {
      isSettled = true
      showPart()
    }
    function meanwhile(found: T) {
      if (part === undefined) setTimeout(settle, LIMITS.joining)
      part = found
      if (isSettled) showPart()
    }

    try {
      const answer = await load(anew, meanwhile)
      if (request === latest) data.value = answer
    } catch (reason) {
      reportFault(reason)
      if (request !== latest) return
      showPart()
      error.value = reason || new Error()
      if (!isQuiet) showError(reason)
    } finally {
      if (request === latest) {
        clearTimeout(timer)
        loading.value = slow.value = false
      }
    }
  }

  /** Asks once more; what is shown stays until the answer comes. */
  const reload = () => ask(true)

  /**
   * After a save: shows at once what has been saved, and asks the server for the rest. `saved` answers nothing where
   * the page can't know what has become of its data; then nothing old is left to be changed.
   */
  function renew(saved: (now: T) => T | undefined = (now) => now) {
    if (data.value !== undefined) data.value = saved(data.value)
    return ask(true, true)
  }

  /** Drops what is there and what is on its way. */
  function clear() {
    latest++
    clearTimeout(timer)
    data.value = error.value = undefined
    loading.value = slow.value = false
  }

  function restart() {
    data.value = undefined
    void ask(false)
  }
  watch(again, restart)
  watch(lateSaves, () => {
    // Nothing fills a form anew while somebody writes in it.
    if (hasUnsaved()) return
    if (grows) restart()
    else void ask(true, true)
  })
  void ask(false)

  onScopeDispose(() => {
    latest++
    clearTimeout(timer)
  })

  /** For `<LoadState :state>`. */
  const state = readonly(reactive({ data, error, loading, slow, reload }))
  return { data, error, loading, slow, reload, renew, clear, state }
}

export interface LoadingState {
  readonly data: unknown
  readonly error: unknown
  readonly loading: boolean
  readonly slow: boolean
  readonly reload: () => Promise<void>
}

/** For what needs no loading. */
export const HERE: LoadingState = { data: true, error: undefined, loading: false, slow: false, reload: async () => {} }
