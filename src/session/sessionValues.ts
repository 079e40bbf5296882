import { ref, type Ref } from 'vue'

const resets: (() => void)[] = []

/** A value that lives from sign-in to sign-out and is shared by several pages. */
export function sessionValue<T>(initial: T): Ref<T> {
  const value = ref(initial) as Ref<T>
  resets.push(() => {
    value.value = initial
  })
  return value
}

/** For what else must not outlive a user: module state of a page, maps, caches. */
export const onSessionEnd = (reset: () => void) => void resets.push(reset)

export const resetSessionValues = () => resets.forEach((reset) => reset())

/** Set while the first visit after the onboarding lasts: the plot list then gives its tour. */
export const rightAfterOnboarding = sessionValue(false)
/** The point chosen in a location step. */
export const onBoardingLocation = sessionValue<{ lat: number; lng: number } | undefined>(undefined)
/** The step at which an interrupted tour goes on. */
export const plotSelectCoachMarkIndex = sessionValue(0)
