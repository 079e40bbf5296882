import { computed, onScopeDispose, reactive, readonly, ref, shallowRef, watch, type WatchSource } from 'vue'
import { reportFault } from '@/errors'
import { LIMITS } from '@/limits'
import { hasUnsaved, lateSaves, nothingLiesOpen, showLoadError } from '@/notices'
import { useBeginning } from './forms/overtaken'

interface Options<T> {
  /** The reason of a failure shows in the page only, not as a toast too. */
  quiet?: boolean
  /** Each answer adds to those before: after a save that ended late, the first one is asked for again. */
  grows?: boolean
  /** A form inside the page begins with the answer, anew with each other one: keyed by `edition`. */
  isEdited?: boolean
  /** What of the answer that form writes: the rest may change by itself. */
  written?: (answer: T) => unknown
  /** Puts the answer into a form of this page: the first one, and later ones while nobody writes. */
  fill?: (answer: T) => void
}

/**
 * Loads now and whenever `again` changes. An answer that a newer request or the page's end has overtaken is dropped.
 * `load` is told whether the user asked anew: then nothing kept may answer. What may be missing holds nothing up: `load`
 * hands to `meanwhile` what it has without it. After a late save it asks by itself, and such an answer changes nothing
 * under somebody who writes.
 */
export function useLoad<T>(
  load: (anew: boolean, meanwhile: (found: T) => void) => T | Promise<T>,
  again: WatchSource[] = [],
  { quiet = false, grows = false, fill, isEdited = !!fill, written }: Options<T> = {},
) {
  const data = shallowRef<T>()
  const edition = ref(0)
  const { newer, begin, isSame, provideRecord } = useBeginning<T>({
    read: async () => load(true, () => {}),
    show: take,
    written,
  })
  if (isEdited) provideRecord()
  const error = shallowRef<unknown>()
  const loading = ref(false)
  const slow = ref(false)
  let latest = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function take(answer: T) {
    const isFirst = data.value === undefined
    data.value = answer
    if (isEdited) {
      begin(answer)
      edition.value++
    }
    if (fill && (isFirst || !hasUnsaved())) fill(answer)
  }

  /** What nobody has asked for leaves those alone who write, and makes no form anew under what lies open over it. */
  async function takeLate(answer: T, isWanted: () => boolean) {
    if (isEdited && !fill && data.value !== undefined) await nothingLiesOpen()
    if (!isWanted()) return
    // A form that would begin with the same goes on.
    if (isEdited && isSame(answer)) newer.value = undefined
    else if (data.value === undefined || !hasUnsaved()) take(answer)
    else if (isEdited) newer.value = answer
  }

  async function ask(anew: boolean, isQuiet = quiet, isWished = true) {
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
      if (request !== latest) return
      if (isWished && !(isEdited && hasUnsaved())) take(answer)
      else void takeLate(answer, () => request === latest)
    } catch (reason) {
      reportFault(reason)
      if (request !== latest) return
      showPart()
      error.value = reason || new Error()
      if (!isQuiet) void showLoadError(reason, () => request === latest)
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
    data.value = newer.value = error.value = undefined
    loading.value = slow.value = false
  }

  function restart() {
    data.value = newer.value = undefined
    void ask(false)
  }
  watch(again, restart)
  watch(lateSaves, () => {
    if (hasUnsaved() && !isEdited && data.value !== undefined) return
    if (grows) restart()
    else void ask(true, true, false)
  })
  void ask(false)

  onScopeDispose(() => {
    latest++
    clearTimeout(timer)
  })

  /** What the page puts there is newer than an answer that is still on its way. */
  const held = computed({
    get: () => data.value,
    set(now) {
      data.value = now
      if (isEdited && now !== undefined) begin(now)
      if (loading.value && !grows) void ask(true, true)
    },
  })

  /** For `<LoadState :state>`. */
  const state = readonly(reactive({ data, error, loading, slow, reload }))
  return { data: held, edition, error, loading, slow, reload, renew, clear, state }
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
