import { roundOf } from '@/format'

/** "9.00 chill units"; only words in Latin letters take an s. */
export const chillingAmount = (value: number | undefined, unit: string) =>
  `${roundOf(value)} ${value === 1 || !/[a-z]$/i.test(unit) ? unit : `${unit}s`}`

/** The same where nothing has been counted: a dash alone. */
export const seasonAmount = (value: number | undefined, unit: string) =>
  Number.isFinite(value) ? chillingAmount(value, unit) : '—'
