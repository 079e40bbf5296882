import { formatAs, parseDate } from '@/format'

export interface Time {
  /** 0 to 23 */
  hour: number
  minute: number
}

export const half = ({ hour }: Time) => (hour < 12 ? 'AM' : 'PM')
export const hour12 = ({ hour }: Time) => hour % 12 || 12
export const withHour12 = (time: Time, hour: number): Time => ({
  ...time,
  hour: (hour % 12) + (time.hour < 12 ? 0 : 12),
})
export const withHalf = (time: Time, to: string): Time => ({ ...time, hour: (time.hour % 12) + (to === 'PM' ? 12 : 0) })

const two = (value: number) => String(value).padStart(2, '0')
export const twoDigits = two

/** Day and time as the composer stores them, with two blanks between: 05/02/2024  03:00 PM */
export const writeDateTime = (day: Date, time: Time) =>
  `${formatAs('DD/MM/YYYY', day) ?? ''}  ${two(hour12(time))}:${two(time.minute)} ${half(time)}`

export function readDateTime(text?: string | null): { day: Date; time: Time } | undefined {
  const date = text && parseDate(text.trim().replace(/\s+/g, ' '), 'DD/MM/YYYY hh:mm A')
  if (!date) return undefined
  return { day: date, time: { hour: date.getHours(), minute: date.getMinutes() } }
}

/** The number on a ring of `count` that a point lies nearest to, from its distance to the middle. */
export function ringNumber(x: number, y: number, count: number) {
  const turn = Math.atan2(x, -y) / (2 * Math.PI)
  return (Math.round(turn * count) + count) % count
}
