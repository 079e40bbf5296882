/** Which announcement comes first. Upper-case ones are stored. */
export const PRIORITIES = [
  'First',
  'Second',
  'Third',
  'Fourth',
  'Fifth',
  'Sixth',
  'Seventh',
  'Eighth',
  'Nineth',
  'Tenth',
] as const
