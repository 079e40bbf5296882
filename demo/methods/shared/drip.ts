/*
 * Tells whether drip details are complete and plausible: the fields in RANGES must be numbers
 * within their limits, both ends included, so missing details give false.
 */
import type { DripDetails } from '../../../src/backend/records'

const RANGES: Record<keyof DripDetails, [from: number, to: number]> = {
  emitterSpacing: [0.1, 4],
  lateralSpacing: [0.1, 30],
  emitterCount: [1, 15],
  efficiency: [0.1, 100],
  flowRate: [0.1, 100],
}

export const isDripSystem = (details: DripDetails | undefined) =>
  Object.entries(RANGES).every(([name, [from, to]]) => {
    const value = details?.[name as keyof DripDetails]
    return typeof value === 'number' && value >= from && value <= to
  })
