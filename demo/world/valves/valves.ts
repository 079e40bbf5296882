import type { IrrigationStatusRecord } from '../../../src/features/growers/irrigation-controller/backend'
import { litresPerHour, mmFrom, litresFor } from '../advice/irrigation'
import { DAY, HOUR, MINUTE, ago } from '../clock'
import { plots, type PlotRow } from '../land/plots'
import { noteWater } from '../planner/done'
import { Table } from '../table'
import { irrigations, irrigationsOf } from '../weather/ground'

interface Run {
  opens: number
  closes: number
  /** Litres, where it was started by amount. */
  volume?: number
  stopOrdered?: true
}

interface ValveRow {
  /** The plot's. */
  _id: string
  hasFlowMeter?: boolean
  /** No electricity at the pump, lost while water ran, or a switch that leaves the valve to the hand. */
  trouble?: 'NO_POWER' | 'INTERRUPTED' | 'MANUAL'
  /** Far from the controller, which calls it stopped until it has opened. */
  opensLate?: true
  run?: Run
}

export const valves = new Table<ValveRow>('valves')

/** How long a valve takes to open and to close. */
const OPENING = 20_000
const OPENING_LATE = 2 * MINUTE
const CLOSING = 10_000
/** Litres an hour where nobody has described the drip lines. */
const UNKNOWN_FLOW = 20_000

const flowOf = (plot: PlotRow) => litresPerHour(plot) ?? UNKNOWN_FLOW

/** Water is known of as soon as it runs, so that nobody is asked to water again. */
function keepWater(plotId: string, { opens, closes }: Run) {
  const _id = `${plotId}-valve-${opens}`
  const plot = plots.get(plotId)
  if (!plot || closes <= opens) return irrigations.remove(_id)
  const mm = mmFrom(plot, (flowOf(plot) * (closes - opens)) / HOUR)
  irrigations.insert({ _id, plotId, start: new Date(opens), end: new Date(closes), mm })
  noteWater(plotId, new Date(opens))
}

const timers = new Map<string, NodeJS.Timeout>()

export function runValve(plotId: string, run: Run) {
  valves.update(plotId, { run })
  keepWater(plotId, run)
  clearTimeout(timers.get(plotId))
  const close = () => valves.update(plotId, { run: undefined })
  timers.set(plotId, setTimeout(close, run.closes - Date.now()).unref())
}

export function startValve(plot: PlotRow, { duration, volume }: { duration?: number; volume?: number }) {
  const opens = Date.now() + (valves.get(plot._id)?.opensLate ? OPENING_LATE : OPENING)
  runValve(plot._id, { opens, closes: opens + (duration ?? (volume! / flowOf(plot)) * HOUR), volume })
}

export function stopValve(plotId: string) {
  const { run } = valves.get(plotId) ?? {}
  if (run && !run.stopOrdered)
    runValve(plotId, { ...run, closes: Math.min(run.closes, Date.now() + CLOSING), stopOrdered: true })
}

/** Irrigations that are over, earliest first, with what the flow meter has counted. */
export function finishedIrrigations(plot: PlotRow, from: Date, to?: Date) {
  const { hasFlowMeter } = valves.get(plot._id) ?? {}
  return irrigationsOf(plot._id, from, to)
    .filter(({ end }) => end.getTime() <= Date.now())
    .reverse()
    .map(({ start, mm }) => {
      const litres = litresFor(plot, mm)
      return {
        start,
        duration: Math.round((litres / flowOf(plot)) * HOUR),
        ...(hasFlowMeter && { volume: Math.round(litres) }),
      }
    })
}

export function valveStatus(plot: PlotRow): IrrigationStatusRecord {
  const { run, trouble, opensLate } = valves.get(plot._id) ?? {}
  if (trouble === 'INTERRUPTED') return { status: 'INTERRUPTED' }
  const isOpening = !!run && Date.now() < run.opens
  if (!run || (isOpening && opensLate && !run.stopOrdered)) {
    const last = finishedIrrigations(plot, ago(60 * DAY)).at(-1)
    return {
      status: 'STOPPED',
      ...(last && { pastIrrigationData: { startTime: last.start, duration: last.duration, volume: last.volume } }),
    }
  }
  if (run.stopOrdered) return { status: 'STOP_QUEUED' }
  if (isOpening) return { status: 'START_QUEUED' }
  const remainingTime = run.closes - Date.now()
  const setTime = run.closes - run.opens
  return {
    status: 'IRRIGATING',
    currentSessionData: run.volume
      ? {
          type: 'VOLUME',
          setVolume: run.volume,
          remainingVolume: Math.ceil((run.volume * remainingTime) / setTime),
        }
      : { type: 'TIME', setTime, remainingTime: Math.max(MINUTE, remainingTime) },
  }
}
