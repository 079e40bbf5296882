/** Local days, whatever the time within them. */
export const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate())
export const endOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 23, 59, 59, 999)
export const addDays = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days)

/** The same day of another month, or the last one that month has. */
export function addMonths(date: Date, months: number) {
  const lastDay = new Date(date.getFullYear(), date.getMonth() + months + 1, 0).getDate()
  return new Date(date.getFullYear(), date.getMonth() + months, Math.min(date.getDate(), lastDay))
}

export const sameDay = (a?: Date | null, b?: Date | null) => !!a && !!b && +startOfDay(a) === +startOfDay(b)

export interface Bounds {
  min?: Date | null
  max?: Date | null
}

export const isOffered = (day: Date, { min, max }: Bounds) =>
  (!min || startOfDay(day) >= startOfDay(min)) && (!max || startOfDay(day) <= startOfDay(max))

export function nearestOffered(day: Date, { min, max }: Bounds) {
  if (max && startOfDay(day) > startOfDay(max)) return startOfDay(max)
  if (min && startOfDay(day) < startOfDay(min)) return startOfDay(min)
  return startOfDay(day)
}

/** Weeks from Sunday to Saturday; always six, so that the sheet keeps its height. Days of other months are empty. */
export function weeksOf(month: Date): (Date | undefined)[][] {
  const year = month.getFullYear()
  const index = month.getMonth()
  const before = new Date(year, index, 1).getDay()
  const count = new Date(year, index + 1, 0).getDate()
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = week * 7 + weekday - before + 1
      return day >= 1 && day <= count ? new Date(year, index, day) : undefined
    }),
  )
}

export interface DateRange {
  startDate: Date
  endDate: Date
}
export type EmptyRange = Record<keyof DateRange, null>
export type RangeLimit = Record<keyof DateRange, Bounds>
