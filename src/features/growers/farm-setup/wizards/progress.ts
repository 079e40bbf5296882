/** Percent of the way, the shown screen included. */
export const progressOf = <Screen>(screens: readonly Screen[], screen: Screen) =>
  ((screens.indexOf(screen) + 1) / screens.length) * 100

export const screenBefore = <Screen>(screens: readonly Screen[], screen: Screen): Screen | undefined =>
  screens[screens.indexOf(screen) - 1]
