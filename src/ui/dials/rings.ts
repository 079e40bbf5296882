import { asNumber } from '@/format'

/** From this tension in centibar on, a soil of the type is too dry. Other types have no such limit. */
const TOO_DRY: Record<string, number> = {
  KIRVO_SOIL_SANDY: 25,
  KIRVO_SOIL_SANDY_LOAM: 30,
  KIRVO_SOIL_SANDY_CLAY: 30,
  KIRVO_SOIL_SANDY_CLAY_LOAM: 30,
  KIRVO_SOIL_SILT: 35,
  KIRVO_SOIL_SILT_LOAM: 40,
  KIRVO_SOIL_SILT_CLAY: 40,
  KIRVO_SOIL_SILT_CLAY_LOAM: 40,
  KIRVO_SOIL_HEAVY_CLAY: 45,
}

export type RingKind = 'temperature' | 'humidity' | 'soilMoisture'

export interface Ring {
  /** Percent of the circle. */
  length: number
  /** The arc begins at 12 o'clock and mostly grows anticlockwise. */
  clockwise: boolean
  danger: boolean
}

const EMPTY: Ring = { length: 0, clockwise: false, danger: false }

export function ringOf(kind: RingKind, reading: unknown, soilType?: string): Ring {
  const value = asNumber(reading)
  if (!Number.isFinite(value)) return EMPTY
  if (kind === 'humidity') return ring(value, false)
  if (kind === 'temperature') return ring((100 * value) / 60, value <= 10 || value >= 40)
  return ring(100 - (100 * value) / 220, value <= 10 || value >= (TOO_DRY[soilType || 'KIRVO_SOIL_SANDY'] ?? Infinity))
}

const ring = (share: number, danger: boolean): Ring => ({
  length: Math.min(Math.abs(share), 100),
  clockwise: share < 0,
  danger,
})
