import { deviceStore } from '@/backend'
import { clockAhead } from '@/format'
import type { IrrigationStatusRecord } from '../backend'

/** So long (ms) a valve may take to open. */
export const STARTS_WITHIN = 10 * 60_000

const device = deviceStore()
const keyOf = (plotId: string) => `waterStarted ${plotId}`

/** A start that the status may not show yet. It outlives its page, and counts in every window. */
export const openStart = {
  note: (plotId: string) => device.setItem(keyOf(plotId), String(Date.now())),
  forget: (plotId: string) => device.removeItem(keyOf(plotId)),
  /** When it was ordered, by the device's own clock: a page that has just loaded knows no other. */
  orderedAt: (plotId: string) => Number(device.getItem(keyOf(plotId))) || undefined,
}

/** Whether the controller tells what became of a start. "Stopped" alone may mean that the valve is still to open. */
export function settles({ status, pastIrrigationData }: IrrigationStatusRecord, orderedAt: number) {
  if (status !== 'STOPPED') return !!status
  const lastBegan = +new Date(pastIrrigationData?.startTime ?? NaN) + clockAhead.value
  // A clock that has been put right tells nothing about the time between.
  return lastBegan >= orderedAt || Math.abs(Date.now() - orderedAt) >= STARTS_WITHIN
}
