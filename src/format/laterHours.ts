import { formatAs } from './dates'

/** Where the hours after now begin in a list of hours; its end where none is later. */
export function firstLater(slots: readonly { time: string }[], now: Date): number {
  const found = slots.findIndex(({ time }) => time > formatAs('YYYY-MM-DD HH:mm', now)!)
  return found < 0 ? slots.length : found
}
