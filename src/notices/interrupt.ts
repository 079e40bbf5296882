import { shallowReactive } from 'vue'
import { until } from '@/limits'
import { hasUnsaved } from './entries'

const holds = shallowReactive(new Set<object>())

/** For what lies open or asks something itself: nothing else takes the screen until the returned function is called. */
export function holdScreen(): () => void {
  const hold = {}
  holds.add(hold)
  return () => void holds.delete(hold)
}

export const nothingLiesOpen = () => until(() => !holds.size, 'pre')
const screenIsFree = () => until(() => !holds.size && !hasUnsaved(), 'pre')

/** So long (ms) what was let through may take until it is on the screen. */
const SHOWS_WITHIN = 500
let turn = Promise.resolve()

/**
 * For whatever wants to open, leave or start anew by itself: waits until nobody writes and nothing lies open. One thing
 * at a time is let through. `load` fetches the code of what will show, which is then there at once.
 */
export async function mayInterrupt(load?: () => Promise<unknown>): Promise<void> {
  await load?.().catch(() => {})
  const free = turn.then(screenIsFree)
  turn = free.then(() => new Promise((resolve) => setTimeout(resolve, SHOWS_WITHIN)))
  return free
}
