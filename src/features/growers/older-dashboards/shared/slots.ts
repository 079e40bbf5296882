import { formatAs, parseDate } from '@/format'

/** "3 PM" */
export const hourLabel = ({ time, showTime = time.slice(11) }: { time: string; showTime?: string }) =>
  formatAs('h A', parseDate(showTime, 'HH:mm'))
