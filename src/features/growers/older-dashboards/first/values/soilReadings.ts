/*
 * Reshapes the device's soil and leaf record for display: frequencies become centibar, the mixed
 * chart data is split by sensor, and wet hours are summed up. The sensor map decides whether a
 * current value or wet hours are told at all; the rest of the record is passed on.
 */
import { asNumber, convertHertz } from '@/format'
import type { SoilAndLeafParameters, TimedValue } from '../backend'
import { leafWetnessHours } from './leafWetness'

const centibar = (frequency: unknown) => {
  const hertz = asNumber(frequency)
  return Number.isNaN(hertz) ? undefined : convertHertz(hertz)
}

const inOrder = (one: TimedValue, other: TimedValue) =>
  Number(new Date(one.datetime)) - Number(new Date(other.datetime))

/** The soil and the leaves as people read them: soil moisture in centibar, earliest first. */
export function soilReadings({ soilMoistureB, soilMoistureC, ...record }: SoilAndLeafParameters) {
  const { sensorMap = {}, soilMoistureChartData = [], leafWetnessChartData = [] } = record
  // The filter makes a new array, so sorting leaves the record's own order alone. An unreadable
  // value becomes '' and keeps its place in time.
  const series = (sensor: string) =>
    soilMoistureChartData
      .filter((reading) => reading.sensor === sensor)
      .sort(inOrder)
      .map(({ datetime, value }) => ({ datetime, value: centibar(value) ?? '' }))
  return {
    ...record,
    sensorMap,
    primary: { now: sensorMap.SOIL_B ? centibar(soilMoistureB) : undefined, series: series('SOIL_B') },
    secondary: { now: sensorMap.SOIL_C ? centibar(soilMoistureC) : undefined, series: series('SOIL_C') },
    leafWetnessHours: sensorMap.LW ? leafWetnessHours(leafWetnessChartData) : 0,
  }
}

export type SoilReadings = ReturnType<typeof soilReadings>
