import { customRef, shallowRef, watch } from 'vue'

/** By how much (ms) the device's clock runs ahead of the world's: phones are set by hand. */
export const clockAhead = shallowRef(0)

/** The true time, as far as it is known. */
export const now = () => new Date(Date.now() - clockAhead.value)

const midnight = () => new Date(now().setHours(0, 0, 0, 0))

/** After so long a sleep, what a page has read that day is old, too. */
const LONG_SLEEP = 2 * 60 * 60_000

const lastLook = shallowRef(now())
const lastDay = shallowRef(midnight())

/** Whoever reads it gets the present time; whoever follows it is told each minute. */
const following = (read: () => Date) => customRef<Date>(() => ({ get: read, set() {} }))

/** The present time for what shows an age. */
export const minute = following(() => lastLook.value && now())

/**
 * The start of the present day. What is about today follows it: `useLoad(load, [today])` asks anew when the day has
 * changed and when the phone wakes after hours.
 */
export const today = following(() => (+lastDay.value === +midnight() ? lastDay.value : midnight()))

/** Moves `minute` and `today` on. Nobody looks at a hidden page: it catches up when it shows again. */
export function keepTime() {
  const look = () => {
    if (document.hidden) return
    const slept = +now() - +lastLook.value > LONG_SLEEP
    lastLook.value = now()
    if (slept || +lastDay.value !== +midnight()) lastDay.value = midnight()
  }
  watch(clockAhead, look, { immediate: true })
  setInterval(look, 60_000)
  document.addEventListener('visibilitychange', look)
}
