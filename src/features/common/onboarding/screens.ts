/**
 * The order of this list is the order of the steps: progress, the step before and the step after
 * are all worked out from positions in it. With 13 screens, "farm-form" at index 2 stands at 2 /
 * 12, about 17 percent. Moving an entry therefore changes where people resume.
 */
export const onboardingScreens = [
  'welcome-screen',
  'details-form',
  'farm-form',
  'plot-form',
  'device-addition-flow',
  'location-form',
  'device-addition',
  'moisture-depth',
  'soil-form',
  'crop-form',
  'variety-form',
  'crop-growing-details-form',
  'congratulations-screen',
] as const
export type Screen = (typeof onboardingScreens)[number]

const at = (index: number) => onboardingScreens[index]

/** Percent of the way that lies behind. */
export const progressOf = (screen: Screen) => (onboardingScreens.indexOf(screen) / (onboardingScreens.length - 1)) * 100

export const hasWayBack = (screen: Screen) =>
  !['welcome-screen', 'details-form', 'congratulations-screen'].includes(screen)

export function screenBefore(screen: Screen, saved: { location: boolean; onlyVariety: boolean }): Screen {
  // The entry before in the list would be "moisture-depth", which somebody without a device never
  // saw.
  if (screen === 'soil-form') return saved.location ? 'location-form' : 'device-addition-flow'
  if (screen === 'crop-growing-details-form' && saved.onlyVariety) return 'crop-form'
  // Index -1 reads as undefined on a plain array, so the first screen falls back to itself.
  return at(onboardingScreens.indexOf(screen) - 1) ?? 'welcome-screen'
}

/** Where somebody goes on whose last saved step is known. An unknown one starts over. */
export const screenAfter = (saved: Screen): Screen =>
  at(onboardingScreens.indexOf(saved) + 1) ?? 'congratulations-screen'
