import { shallowReactive } from 'vue'
import { LIMITS } from '@/limits'

/** What has had no answer for long; each knows how to go on waiting. */
export const longWaits = shallowReactive(new Set<() => void>())

/** While an answer that is still wanted is long in coming, the user is told so and may ask again. */
export async function patiently<T>(answer: Promise<T>, isWanted = () => true): Promise<T> {
  let timer: ReturnType<typeof setTimeout>
  function wait() {
    longWaits.delete(wait)
    timer = setTimeout(() => void (isWanted() && longWaits.add(wait)), LIMITS.told)
  }
  wait()
  try {
    return await answer
  } finally {
    clearTimeout(timer!)
    longWaits.delete(wait)
  }
}

export const keepWaiting = () => [...longWaits].forEach((wait) => wait())
