import { call, type Reading, type SensorCode } from '@/backend'
import type { Visit } from '@/features/growers/plot-visit'
import { convertReading, summaryOf } from '@/format'

export interface Extremes {
  current?: Reading
  min?: Reading
  max?: Reading
}

/** Of readings with the latest first. Of equal ones the latest counts; one that can't be read is neither. */
export function extremesOf(readings: readonly Reading[]): Extremes {
  const { min, max } = summaryOf(readings)
  return { current: readings[0], min, max }
}

/** The latest reading of a sensor with the least and the most of the last day. */
export async function loadExtremes({ plot }: Visit, sensor: SensorCode): Promise<Extremes> {
  const { sensorId } = await plot.get()
  const raw = await call('dashboardV3.SensorData', { idWasp: sensorId, sensor })
  if (!raw) throw undefined
  return extremesOf(raw.map(({ value, datetime }) => ({ value: convertReading(sensor, value), datetime })))
}
