import { sessionValue } from '@/session'

const KEY = 'contextualAnimationCount'

/** While it is on, the help badges of the plot list pulse when they appear. */
export const contextualAnimationFlag = sessionValue(false)

/** Draws attention to the help in the first three runs of the app, once per run. */
export function setupDashboardContextualAnimationFlag() {
  try {
    const stored = localStorage.getItem(KEY)
    if (stored !== null && (!(parseInt(stored) < 3) || sessionStorage.getItem(KEY))) return
    localStorage.setItem(KEY, String(stored === null ? 1 : parseInt(stored) + 1))
    sessionStorage.setItem(KEY, 'true')
    contextualAnimationFlag.value = true
  } catch {
    // without storage nobody could count, so nothing pulses
  }
}
