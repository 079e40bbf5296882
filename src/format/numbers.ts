/** The number that a value reads as when taken as a whole; not-a-number for everything else. */
export function asNumber(value: unknown): number {
  if (typeof value === 'string') return value.trim() ? Number(value) : NaN
  return typeof value === 'number' ? value : NaN
}

/** 0.1 + 0.2 is 0.3, and 1.005 kg are 1005 g. */
export const withoutNoise = (number: number) => Math.round(number * 1e6) / 1e6

const fixed = (value: unknown, decimals: number, missing: string) => {
  const number = asNumber(value)
  // what rounds to nothing has no sign
  return Number.isFinite(number) ? number.toFixed(decimals).replace(/^-(0\.0+)$/, '$1') : missing
}

/** Two decimals; a dash for what is missing. */
export const roundOf = (value: unknown) => fixed(value, 2, '—')

/** An amount as one writes it: whole, or with two decimals. */
export function amountOf(value: unknown): string {
  const rounded = Math.round(100 * asNumber(value)) / 100
  return Number.isInteger(rounded) ? String(rounded) : Number.isNaN(rounded) ? '—' : rounded.toFixed(2)
}

/** A whole number, halves up; nothing counts as 0. */
export function mathRoundOf(value: unknown) {
  if (!value || Number.isNaN(value)) return 0
  const number = asNumber(value)
  return Number.isFinite(number) ? Math.round(number) + 0 : '—'
}

/** Three decimals; a dash when no rain fell. */
export const roundOfRainFall = (value: unknown) => (value && asNumber(value) > -1 ? fixed(value, 3, '—') : '—')

/** The first-generation pages write a missing number with a hyphen. */
export const roundOfOrHyphen = (value: unknown) => fixed(value, 2, '-')
