import { plainDigits } from '@/format/digits'

/**
 * For `beforeinput` of a field that asks for a number: digits of any script count, and a field of numbers takes nothing
 * else. Browsers drop some of that before `input`, others keep what no one can read. While a keyboard composes, the text
 * is its own.
 */
export function takeNumber(event: Event) {
  const { data, isComposing, target } = event as InputEvent
  if (!data || isComposing) return
  const digits = plainDigits(data)
  const taken = (target as HTMLInputElement).type === 'number' ? digits.replace(/[^\d.+-]/g, '') : digits
  if (taken === data) return
  event.preventDefault()
  // It keeps the cursor, the limit of length and the way back, and is told like any other entry.
  if (taken) document.execCommand('insertText', false, taken)
}
