import { inject, provide, type InjectionKey } from 'vue'

/** For what a page makes once and everything on it uses: how the page makes it, and how the others get it. */
export function sharedByPage<Made, Args extends unknown[]>(make: (...args: Args) => Made) {
  const key: InjectionKey<Made> = Symbol()

  function provideIt(...args: Args): Made {
    const made = make(...args)
    provide(key, made)
    return made
  }

  function useIt(): Made {
    const made = inject(key)
    if (made === undefined) throw new Error('The page around shares nothing of this kind')
    return made
  }

  return [provideIt, useIt] as const
}
