export const BARS = 30

/** Up to this level, in percent, a bar is so high. */
const steps = [
  [10, 8],
  [15, 10],
  [20, 13],
  [30, 16],
  [40, 19],
  [60, 22],
  [100, 25],
] as const

export const heightOf = (level = 0) => steps.find(([upTo]) => level <= upTo)?.[1] ?? 8
