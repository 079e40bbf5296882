import { convertDate } from './dates'

/** A stored value of any kind, as one can read it: lists by commas, records as "field: value". */
export function plainText(value: unknown): string {
  if (value === null || value === undefined) return ''
  if (value instanceof Date) return convertDate(value) ?? ''
  if (Array.isArray(value)) return value.map(plainText).join(',')
  // 0.1 + 0.2 is 0.3
  if (typeof value === 'number') return Number.isFinite(value) ? String(Number(value.toPrecision(14))) : ''
  // An id knows how it is written, a plain record doesn't.
  if (typeof value !== 'object' || value.toString !== Object.prototype.toString) return String(value)
  return Object.entries(value)
    .map(([field, inner]) => `${field}: ${plainText(inner)}`)
    .join(', ')
}
