import dayjs, { type Dayjs } from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import { minute, now } from './now'

dayjs.extend(advancedFormat)
dayjs.extend(customParseFormat)

export type DateLike = Date | string | number | Dayjs

/** The device's time zone and English words, whatever the language of the app; nothing for what is no date. */
export function formatAs(pattern: string, date?: DateLike | null): string | undefined {
  if (date === undefined || date === null || date === '') return undefined
  const day = dayjs(date)
  return day.isValid() ? day.format(pattern) : undefined
}

const as = (pattern: string) => (date?: DateLike | null) => formatAs(pattern, date)

/** Mar 5th 2024, 03:07 PM */
export const convertDate = as('MMM Do YYYY, hh:mm A')
/** Mar 5th 2024 */
export const formatDateNew = as('MMM Do YYYY')
/** 05 Mar 2024 */
export const convertDateLL = as('DD MMM YYYY')
/** 5 Mar 2024, 3:07 PM: where nothing else is asked for. */
export const dayAndTime = as('D MMM YYYY, h:mm A')
/** 05/03/2024 */
export const formatDate = as('DD/MM/YYYY')
/** 03:07 pm */
export const convertTimeHHMM = as('hh:mm a')

/** "2021-05-02 14:00" gives 2:00 PM: only the hour counts. */
export function convertTime(dayAndHour?: string | null): string | undefined {
  const hour = /^\d{1,2}/.exec(dayAndHour?.split(' ')[1] ?? '')
  return hour ? dayjs(now()).startOf('day').hour(Number(hour[0])).format('h:mm A') : undefined
}

/** Reads a text written in a pattern, strictly; nothing when it is no such date. */
export function parseDate(text: string, pattern: string): Date | undefined {
  const day = dayjs(text, pattern, true)
  return day.isValid() ? day.toDate() : undefined
}

/** Time that has passed, fractions included; not a number without a date. */
export const hoursSince = (date?: DateLike | null, until: DateLike = minute.value) =>
  date === undefined || date === null ? NaN : dayjs(until).diff(date, 'hour', true)
