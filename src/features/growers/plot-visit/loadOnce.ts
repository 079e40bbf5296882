import { getCurrentScope } from 'vue'
import { useLoad, type LoadingState } from '@/ui/useLoad'

/** Something that is asked for once, when it is first read, however many read it. Fits `<LoadState :state>`. */
export interface LoadedOnce<T> extends LoadingState {
  readonly data: T | undefined
  /** The answer, for what can't go on without it. `anew` asks again for one that failed. */
  get(anew?: boolean): Promise<T>
  /** The same, but never what stands in for it. */
  getAnswer(anew?: boolean): Promise<T>
}

interface Options<T> {
  /** No toast when it fails. */
  quiet?: boolean
  /** Stands in until the first answer comes. */
  meanwhile?: T
}

/** Makes things to ask for that live as long as the component that is being set up. */
export function useLoadOnce() {
  const scope = getCurrentScope()!

  return function loadOnce<T>(
    load: (anew: boolean, show: (found: T) => void) => Promise<T>,
    { quiet, meanwhile }: Options<T> = {},
  ): LoadedOnce<T> {
    let answer = new Promise<T>(() => {})
    let loaded: ReturnType<typeof useLoad<T>> | undefined
    /** None where all has closed before anybody read it: then nothing is asked for any more. */
    function state() {
      if (scope.active)
        loaded ??= scope.run(() => useLoad<T>((anew, show) => (answer = load(anew, show)), [], { quiet }))
      return loaded
    }
    const isWaiting = () => state()?.data.value === undefined && !state()?.error.value
    function getAnswer(anew?: boolean) {
      const known = state()
      if (anew && known?.error.value) void known.reload()
      return answer
    }

    return {
      get data() {
        return isWaiting() ? meanwhile : state()?.data.value
      },
      get error() {
        return state()?.error.value
      },
      get loading() {
        return !!state()?.loading.value
      },
      get slow() {
        return !!state()?.slow.value
      },
      reload: async () => state()?.reload(),
      get: (anew) => (meanwhile !== undefined && isWaiting() ? Promise.resolve(meanwhile) : getAnswer(anew)),
      getAnswer,
    }
  }
}

export type LoadOnce = ReturnType<typeof useLoadOnce>
