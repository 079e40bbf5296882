import { DAY, HOUR, dayNumber, dayStart } from '../clock'
import type { PlaceName } from '../land/places'
import type { PlotRow } from '../land/plots'
import { weatherAt } from '../weather/weather'
import { cropOf } from './growth'

export interface Chilling {
  day: number
  /** Hours between 0 and 7.2 °C. */
  hours: number
  /** Chill units; warm hours take some away. */
  utah: number
  /** Chill portions. */
  portions: number
}

function utahUnits(t: number) {
  if (t < 1.5 || (t >= 12.5 && t < 16)) return 0
  if (t < 2.5 || (t >= 9.2 && t < 12.5)) return 0.5
  if (t < 9.2) return 1
  return t < 18 ? -0.5 : -1
}

/** The chill portions of the dynamic model: cold builds an intermediate that warmth can still undo. */
function portionCounter() {
  let intermediate = 0
  return (celsius: number) => {
    const t = celsius + 273
    const shift = Math.exp((1.6 * 277 * (t - 277)) / t)
    const limit = (139500 / 2.567e18) * Math.exp((12888.8 - 4153.5) / t)
    const speed = 2.567e18 * Math.exp(-12888.8 / t)
    intermediate = limit - (limit - intermediate) * Math.exp(-speed)
    if (intermediate < 1) return 0
    const portion = (intermediate * shift) / (1 + shift)
    intermediate -= portion
    return portion
  }
}

/** Chilling of every hour since the first of November. */
export function chillingByHour(place: PlaceName, until: Date | number = Date.now()): (Chilling & { time: number })[] {
  const end = new Date(until)
  const year = end.getUTCMonth() >= 10 ? end.getUTCFullYear() : end.getUTCFullYear() - 1
  const portion = portionCounter()
  const start = dayStart(dayNumber(Date.UTC(year, 10, 1))).getTime()
  return Array.from({ length: Math.floor((end.getTime() - start) / HOUR) + 1 }, (_, hour) => {
    const time = start + hour * HOUR
    const { temperature } = weatherAt(place, time)
    return {
      time,
      day: dayNumber(time),
      hours: temperature >= 0 && temperature <= 7.2 ? 1 : 0,
      utah: utahUnits(temperature),
      portions: portion(temperature),
    }
  })
}

/** The same day by day. */
export function chilling(place: PlaceName, until?: Date | number): Chilling[] {
  const days: Chilling[] = []
  for (const { day, hours, utah, portions } of chillingByHour(place, until)) {
    if (days.at(-1)?.day !== day) days.push({ day, hours: 0, utah: 0, portions: 0 })
    const today = days.at(-1)!
    today.hours += hours
    today.utah += utah
    today.portions += portions
  }
  return days
}

const REQUIRED_HOURS = 1000

/** The season's chilling of a plot, and when its buds should open. */
export function chillingSummary(plot: PlotRow) {
  const days = chilling(plot.place)
  const sum = (field: 'hours' | 'portions') => Math.round(days.reduce((total, day) => total + day[field], 0))
  // Warm days take back what cold ones gave, and no more.
  const utahTotal = Math.round(days.reduce((total, { utah }) => Math.max(0, total + utah), 0))
  const today = days.at(-1)!
  const total = sum('hours')
  const daily = Math.max(1, total / days.length)
  const silverTip = Date.now() + ((Math.max(0, REQUIRED_HOURS - total) / daily) * 1 + 25) * DAY
  return {
    total,
    requiredChillingHours: REQUIRED_HOURS,
    utahModel: { current: Number(today.utah.toFixed(1)), cumulative: utahTotal },
    dynamicModel: { current: Number(today.portions.toFixed(1)), cumulative: sum('portions') },
    createdOn: new Date(Math.floor(Date.now() / HOUR) * HOUR),
    silverTipStart: new Date(silverTip),
    silverTipEnd: new Date(silverTip + 8 * DAY),
    chillingHoursCalculating: true,
  }
}

export const needsChilling = (plot: PlotRow) => cropOf(plot)?.crop.cropIdentifier === 'KIRVO_CROP_APPLE'
