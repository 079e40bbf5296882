import { plainDigits } from '@/format/digits'

/** What a field of numbers holds, half typed ones too. Browsers match it with the whole text. */
export const NUMBER = String.raw`-?(\d[\d,]*\.?\d*|[.,]\d+)`

/** What stands between whole and part where the phone is set up: the only such key that some of its keyboards have. */
const point = () => (1.1).toLocaleString()[1]!

/** What may be typed where a number alone is asked for. Digits of any script count. */
export const takeNumber = (text: string) =>
  plainDigits(text)
    .replaceAll(point(), '.')
    .replace(/[^\d.,-]/g, '')

/** The number that is meant, written out: commas part thousands, but in "0,5" or "2,5" the fraction. */
export function readNumber(text: string) {
  const taken = takeNumber(text)
  const isFraction = /^-?(0*|\d+(?=,\d{0,2}$)),\d*$/.test(taken)
  return (isFraction ? taken.replace(',', '.') : taken.replaceAll(',', ''))
    .replace(/^(-?)(?=\.\d)/, '$10')
    .replace(/(\d)\.$/, '$1')
}

/** Puts what is taken in the place of what was typed. The cursor stays between the same letters. */
export function showTaken(field: HTMLInputElement, take: (text: string) => string) {
  const { value, selectionStart: cursor } = field
  if (take(value) === value) return
  field.value = take(value)
  if (cursor === null) return
  const at = take(value.slice(0, cursor)).length
  field.setSelectionRange(at, at)
}
