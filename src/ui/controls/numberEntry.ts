import { plainDigits } from '@/format/digits'

/** What a field of numbers holds, half typed ones too. Browsers match it with the whole text. */
export const NUMBER = String.raw`-?(\d+\.?\d*|\.\d+)`

/** What stands between whole and part where the phone is set up: the only such key that some of its keyboards have. */
const point = () => (1.1).toLocaleString()[1]!

/** What is read where a number is asked for: digits of any script count. A number alone has nothing beside them but signs. */
export const readNumber = (text: string, alone = false) =>
  alone
    ? plainDigits(text)
        .replaceAll(point(), '.')
        .replace(/[^\d.-]/g, '')
    : plainDigits(text)

/** Puts what is read in the place of what was typed. The cursor stays between the same letters. */
export function showRead(field: HTMLInputElement, read: (text: string) => string) {
  const { value, selectionStart: cursor } = field
  if (read(value) === value) return
  field.value = read(value)
  if (cursor === null) return
  const at = read(value.slice(0, cursor)).length
  field.setSelectionRange(at, at)
}
