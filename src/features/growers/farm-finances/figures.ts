import { formatAs } from '@/format'
import { addDays, startOfDay } from '@/ui/dates/days'

interface Dated {
  activityDate?: Date
}

const dayOf = ({ activityDate }: Dated) => formatAs('MMMM DD, YYYY', activityDate) ?? '—'

/** Entries by their day, in the order given. */
export function byDay<T extends Dated>(entries: readonly T[]): { day: string; entries: T[] }[] {
  const days = new Map<string, T[]>()
  for (const entry of entries) {
    const day = dayOf(entry)
    days.set(day, [...(days.get(day) ?? []), entry])
  }
  return [...days].map(([day, list]) => ({ day, entries: list }))
}

/** The total, and the average over the days that have an entry. */
export function figuresOf<T extends Dated>(entries: readonly T[], amount: (entry: T) => number) {
  const total = entries.reduce((sum, entry) => sum + amount(entry), 0)
  const days = byDay(entries).length
  return { total: total.toFixed(2), average: total ? (total / days).toFixed(2) : '0', days }
}

/** What each day from the first to the last entry amounts to; days without an entry are 0. An entry may lack its day. */
export function sumsByDay<T extends Dated>(entries: readonly T[], amount: (entry: T) => number) {
  const sums = new Map<number, number>()
  for (const entry of entries) {
    if (!entry.activityDate) continue
    const day = +startOfDay(entry.activityDate)
    sums.set(day, (sums.get(day) ?? 0) + amount(entry))
  }
  const last = Math.max(...sums.keys())
  const days: { day: Date; sum: number }[] = []
  for (let day = new Date(Math.min(...sums.keys())); +day <= last; day = addDays(day, 1))
    days.push({ day, sum: sums.get(+day) ?? 0 })
  return days
}
