import { DAY, HOUR, dayNumber, dayStart, hourOfDay } from '../clock'
import { plots, type PlotRow } from '../land/plots'
import { Table } from '../table'
import { chance, numberOf, rainBetween, weatherOfDay } from './weather'

interface IrrigationRow {
  _id: string
  plotId: string
  start: Date
  end: Date
  /** Litres per square metre. */
  mm: number
}

/** Irrigations that somebody started by hand; the growers' habits come on top. */
export const irrigations = new Table<IrrigationRow>('irrigations')

const WETTEST = 7
const ROOM = 40
/** Nobody can say how the ground will be after that. */
const FORESEEN = 30 * DAY

interface Ground {
  /** mm missing at both depths, by hours since `start`. */
  upper: number[]
  lower: number[]
  watered: IrrigationRow[]
  start: number
  manual: number
}

const known = new Map<string, Ground>()

/** Tension (cb) of soil that lacks some mm of water. It reaches the plot's dry point at 14 mm. */
const tension = (dryPoint: number, missing: number) => WETTEST + (dryPoint - WETTEST) * (missing / 14) ** 1.25
const missingAt = (dryPoint: number, cb: number) => 14 * ((cb - WETTEST) / (dryPoint - WETTEST)) ** 0.8

const isRunning = ({ end }: IrrigationRow) => end.getTime() > Date.now()

/** Every day the sun draws water, rain and irrigation give it back. */
function groundOf(plot: PlotRow, until: number): Ground {
  // Every grower has a hand of their own.
  const own = chance(11, numberOf(plot._id))
  // Sensors feel it once it is over.
  const byHand = irrigations.find((irrigation) => irrigation.plotId === plot._id && !isRunning(irrigation))
  let ground = known.get(plot._id)
  if (!ground || ground.manual !== byHand.length) {
    const start = dayStart(dayNumber(Date.now()) - 60).getTime()
    ground = { upper: [12 * own], lower: [5], watered: [...byHand], start, manual: byHand.length }
    known.set(plot._id, ground)
  }
  const { upper, lower, watered, start } = ground
  const habit = missingAt(plot.dryPoint, plot.dryPoint * (0.55 + 0.35 * own))
  const dryFrom = plot.dryFor ? Date.now() - plot.dryFor * DAY : Infinity
  const end = Math.min(until, Date.now() + FORESEEN)
  while (start + (upper.length - 1) * HOUR < end) {
    const from = start + (upper.length - 1) * HOUR
    const to = from + HOUR
    const hour = hourOfDay(from)
    if (hour === 5 && upper.at(-1)! >= habit && from < dryFrom)
      watered.push({
        _id: `${plot._id}-${from}`,
        plotId: plot._id,
        start: new Date(from),
        end: new Date(from + 3 * HOUR),
        mm: upper.at(-1)! + lower.at(-1)!,
      })
    const sun = Math.max(0, Math.sin(((hour - 6) / 12) * Math.PI)) / 7.6
    const thirst = weatherOfDay(plot.place, dayNumber(from)).et0 * (hour >= 6 && hour < 18 ? sun : 0)
    let water = 0.8 * rainBetween(plot.place, from, to)
    for (const { start, end, mm } of watered) {
      const shared = Math.min(to, end.getTime()) - Math.max(from, start.getTime())
      if (shared > 0) water += (mm * shared) / (end.getTime() - start.getTime())
    }
    const top = upper.at(-1)! + 1.15 * thirst
    upper.push(Math.min(ROOM, Math.max(0, top - water)))
    lower.push(Math.min(ROOM, Math.max(0, lower.at(-1)! + 0.6 * thirst - Math.max(0, water - top))))
  }
  return ground
}

interface SoilMoisture {
  /** Tension in cb at the upper and at the lower sensor: the higher, the drier. */
  primary: number
  secondary: number
  /** Litres per square metre that would fill the root zone. */
  missing: number
}

export function soilMoisture(plot: PlotRow, time: Date | number = Date.now()): SoilMoisture {
  const at = Number(time)
  const { upper, lower, start } = groundOf(plot, at)
  const place = Math.max(0, (at - start) / HOUR)
  const index = Math.floor(place)
  const value = (line: number[]) => {
    const from = line[Math.min(index, line.length - 1)]!
    return from + ((line[index + 1] ?? from) - from) * (place - index)
  }
  return {
    primary: tension(plot.dryPoint, value(upper)),
    secondary: tension(plot.dryPoint, value(lower)),
    missing: value(upper) + value(lower),
  }
}

/** What was irrigated on a plot, by habit or by hand, latest first; also what runs now. */
export function irrigationsOf(plotId: string, from: Date, to = new Date()) {
  const plot = plots.get(plotId)
  if (!plot) return []
  const running = irrigations.find((irrigation) => irrigation.plotId === plotId && isRunning(irrigation))
  return [...groundOf(plot, to.getTime()).watered, ...running]
    .filter(({ start }) => start >= from && start <= to)
    .sort((a, b) => b.start.getTime() - a.start.getTime())
}
