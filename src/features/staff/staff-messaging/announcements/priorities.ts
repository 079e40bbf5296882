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

/** How to write it. The stored name of the ninth has a slip that servers know. */
export const priorityName = (priority: string) => (priority === 'Nineth' ? 'Ninth' : priority)
