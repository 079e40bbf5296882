import dayjs, { type Dayjs, type ManipulateType } from 'dayjs'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'
import type { DateLike } from './dates'

dayjs.extend(utc)
dayjs.extend(timezone)

/** The moment as a clock in that time zone shows it. */
const inZone = (date: DateLike, zone: string): Dayjs => dayjs(date).tz(zone)

/** The same clock time some days or months later, also over a change of the clocks, which `add` alone gets wrong. */
export const addInZone = (date: DateLike, amount: number, unit: ManipulateType, zone: string): Dayjs =>
  inZone(date, zone).add(amount, unit).tz(zone, true)

/** Midnight of that day in the time zone. */
export const startOfDayInZone = (date: DateLike, zone: string): Dayjs =>
  dayjs.tz(inZone(date, zone).format('YYYY-MM-DD'), zone)
