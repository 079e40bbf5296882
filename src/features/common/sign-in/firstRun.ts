const PASSED = 'showOnboardingInformativeScreens'

/** On the phone, until somebody has gone through all three screens; a sign-out leads past them. */
export function firstRunScreensDue(phone: boolean, skip: unknown): boolean {
  if (!phone || skip === '1') return false
  try {
    return localStorage.getItem(PASSED) === null
  } catch {
    return true
  }
}

export function rememberFirstRun() {
  try {
    localStorage.setItem(PASSED, 'true')
  } catch {
    // the screens show once more
  }
}
