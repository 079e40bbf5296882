import { shallowRef } from 'vue'

/** By how much (ms) the device's clock runs ahead of the world's: phones are set by hand. */
export const clockAhead = shallowRef(0)

/** The true time, as far as it is known. */
export const now = () => new Date(Date.now() - clockAhead.value)
