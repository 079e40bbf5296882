/*
 * Turns stored sensor readings into the values that both older dashboards show, with dayReading as
 * the core that airOf repeats for five sensors.
 */
import type { SensorCode } from '../../../src/backend/records'
import type { DayReading } from '../../../src/features/growers/older-dashboards/first/backend'
import { dayNumber, dayStart, latestReading, readings, sensorsOn, type PlotRow } from '../../world'

export const sensorMap = (plot: PlotRow) => Object.fromEntries([...sensorsOn(plot._id)].map((code) => [code, true]))

export function latest(plot: PlotRow, sensor: SensorCode) {
  const value = latestReading(plot, sensor)?.value
  // Number(undefined) would be NaN, so a sensor without readings is passed on as undefined.
  return value === undefined ? undefined : Number(value)
}

/** What both older dashboards tell of the air. */
export const airOf = (plot: PlotRow) => ({
  temp: dayReading(plot, 'TC'),
  hum: dayReading(plot, 'HUM'),
  pres: dayReading(plot, 'PRES'),
  ldr: dayReading(plot, 'LDR'),
  lux: dayReading(plot, 'LUX'),
})

/** What a sensor said last, and between what it moved today. */
export function dayReading(plot: PlotRow, sensor: SensorCode): DayReading {
  const today = readings(plot, sensor, dayStart(dayNumber(Date.now())))
  // Way -1 finds the lowest and 1 the highest. For 21, 18, 25 the first pass ends at 18 and the
  // second at 25; on a tie the entry met first is kept.
  const [low, high] = [-1, 1].map((way) =>
    today.reduce<(typeof today)[0] | undefined>(
      (most, one) => (!most || way * (Number(one.value) - Number(most.value)) > 0 ? one : most),
      undefined,
    ),
  )
  // With no reading today min and max are left out, though current may still show an older value.
  return {
    current: latest(plot, sensor),
    ...(low &&
      high && { min: Number(low.value), minTime: low.datetime, max: Number(high.value), maxTime: high.datetime }),
  }
}
