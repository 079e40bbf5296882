import { deviceStore } from '@/backend'
import { now } from '@/format'

/** So long (ms) a start may take to show in the status. */
export const STARTS_WITHIN = 60_000

const device = deviceStore()
const keyOf = (plotId: string) => `waterStarted ${plotId}`

/** A start that the status may not show yet. It outlives its page, and counts in every window. */
export const openStart = {
  note: (plotId: string) => device.setItem(keyOf(plotId), String(+now())),
  forget: (plotId: string) => device.removeItem(keyOf(plotId)),
  isThere: (plotId: string) => +now() - Number(device.getItem(keyOf(plotId))) < STARTS_WITHIN,
}
