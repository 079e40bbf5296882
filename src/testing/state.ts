import { afterEach, vi } from 'vitest'
import { effectScope, type EffectScope } from 'vue'

const { setImmediate } = globalThis
const turn = () => new Promise<void>((resolve) => void setImmediate(resolve))

/** Waits until answers and code that are there have been taken in, with or without fake timers. */
export async function settled() {
  await turn()
  await vi.dynamicImportSettled()
  await turn()
}

const open: EffectScope[] = []

/** What a page makes when it opens, without the page; it ends with the test, or before by `leave`. */
export function onPage<T>(make: () => T): T {
  const scope = effectScope()
  open.push(scope)
  return scope.run(make)!
}

/** Ends what `onPage` has made. */
export const leave = () => open.splice(0).forEach((scope) => scope.stop())

afterEach(leave)
