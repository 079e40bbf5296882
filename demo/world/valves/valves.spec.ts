/*
 * Drives valves through start, run and stop on a fake clock, which moves both `Date.now()` and the
 * timer that ends a run.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { HOUR, MINUTE, plots, soilMoisture, startValve, stopValve, valveStatus, finishedIrrigations, ago } from '..'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const plot = plots.get('plot-thompson')!
const last = () => finishedIrrigations(plot, ago(HOUR * 12)).at(-1)

it('opens a valve after a while, waters the ground until it is stopped, and remembers it', () => {
  const dry = soilMoisture(plot).missing
  startValve(plot, { duration: 5 * HOUR })
  expect(valveStatus(plot).status).toBe('START_QUEUED')
  vi.advanceTimersByTime(2 * HOUR)
  expect(valveStatus(plot)).toMatchObject({ status: 'IRRIGATING', currentSessionData: { setTime: 5 * HOUR } })

  stopValve(plot._id)
  expect(valveStatus(plot).status).toBe('STOP_QUEUED')
  vi.advanceTimersByTime(MINUTE)
  expect(valveStatus(plot).status).toBe('STOPPED')
  // The valve opened 20 s after the start and closed 10 s after the stop at 2 h, so it ran 119 min
  // 50 s, which rounds to 120.
  expect(Math.round(last()!.duration / MINUTE)).toBe(120)
  expect(last()!.volume).toBeGreaterThan(50_000)
  expect(soilMoisture(plot).missing).toBeLessThan(dry)
})

it('opens a far valve late, and calls it stopped until then', () => {
  const far = plots.get('plot-chavan-valve')!
  startValve(far, { duration: HOUR })
  // A far valve needs 2 minutes to open: 1.5 is still too early, the next minute makes it 2.5.
  vi.advanceTimersByTime(1.5 * MINUTE)
  expect(valveStatus(far).status).toBe('STOPPED')
  vi.advanceTimersByTime(MINUTE)
  expect(valveStatus(far).status).toBe('IRRIGATING')
})
