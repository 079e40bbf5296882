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

/** For what one can go on without while it is long in coming. */
export const atMost = (ms: number, task: Promise<unknown>) =>
  Promise.race([task, new Promise((resolve) => setTimeout(resolve, ms))])

/** For what holds everything up: without an answer in this time it has failed. */
export function inTime<T>(ms: number, task: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>
  const tooLate = new Promise<never>((_, reject) => (timer = setTimeout(() => reject(new Error('No answer')), ms)))
  return Promise.race([task, tooLate]).finally(() => clearTimeout(timer))
}
