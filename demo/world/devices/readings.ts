import type { SensorCode } from '../../../src/backend/records'
import { DAY, dayNumber, dayStart } from '../clock'
import { plots, type PlotRow } from '../land/plots'
import { soilMoisture } from '../weather/ground'
import { chance, rainBetween, weatherAt } from '../weather/weather'
import { devices, lastSync } from './devices'
import type { DeviceRow } from './kinds'

export interface Reading {
  value: number | string
  datetime: Date
}

/** The frequency at which a soil sensor hums under a tension in cb. */
export const soilFrequency = (cb: number) => (150940 + 137.5 * cb) / (2.8875 * cb + 19.74)

const round = (value: number, digits = 2) => Number(value.toFixed(digits))

const stepOf = (device: DeviceRow) => (device.dataFrequency ?? 600) * 1000

/** What a sensor on the plot reports at one moment, in the device's own units; rain is that of the last `step`. */
export function measure(
  plot: PlotRow,
  device: DeviceRow,
  sensor: SensorCode,
  time: number,
  step = stepOf(device),
): number | string {
  const weather = weatherAt(plot.place, time)
  const sheltered = device.deviceType === 'GSM_POLYHOUSE' || device.deviceType === 'GSM_NODE5'
  // No two plots are alike.
  const own = chance(7, Number(device.deviceSerialNo.slice(-3))) - 0.5
  switch (sensor) {
    case 'TC':
      return round(weather.temperature + own + (sheltered ? 3 + weather.radiation / 250 : 0))
    case 'HUM':
      return round(Math.min(99, weather.humidity - 3 * own + (sheltered ? 8 : 0)))
    case 'PRES':
      return round(weather.pressure * 100, 0)
    case 'SOIL_B':
      return round(soilFrequency(soilMoisture(plot, time).primary), 1)
    case 'SOIL_C':
    case 'SOIL_D':
    case 'SOIL_E':
      return round(soilFrequency(soilMoisture(plot, time).secondary), 1)
    case 'SOILTC': {
      // The ground follows the air late and calmly.
      const before = [4, 10, 16, 22].map((hours) => weatherAt(plot.place, time - hours * 3_600_000).temperature)
      return round(0.3 * before[0]! + 0.7 * (before.reduce((sum, t) => sum + t, 0) / 4))
    }
    case 'ANE':
      return round(weather.windSpeed)
    case 'WV':
      return weather.windDirection
    case 'PLV1':
    case 'PLV2':
      return round(rainBetween(plot.place, time - step, time))
    case 'PLV3':
    case 'PLV2_DAY':
      return round(rainBetween(plot.place, dayStart(dayNumber(time)), time))
    case 'LW':
      return round(weather.leafWetness, 0)
    case 'LDR':
      return round(Math.min(100, weather.radiation / 9), 1)
    case 'LUX':
      return round(weather.radiation * 118, 0)
    case 'EC':
      return round(1.5 + 0.4 * own)
    case 'PH':
      return round(6.5 + 0.4 * own)
    case 'BAT':
      return device.battery ?? 0
    case 'RSSI':
      return device.signal ?? 0
    default:
      return 0
  }
}

export const devicesOf = (plotId: string) => devices.find((device) => device.plotId === plotId)
export const sensorsOn = (plotId: string) => new Set<string>(devicesOf(plotId).flatMap(({ sensors }) => sensors))
export const plotOfTelemetry = (sensorId: string) => plots.find((plot) => plot.sensorId === sensorId)[0]

/** The devices of a plot, or those that it had last. */
export function devicesOrFormer(plotId: string) {
  const now = devicesOf(plotId)
  return now.length ? now : devices.find(({ leftPlot }) => leftPlot?._id === plotId)
}

/** The last message that belongs to the plot, whatever the device does now. */
export function lastMessage(device: DeviceRow | undefined) {
  const last = lastSync(device)
  const left = device?.leftPlot?.on
  return last && left && left < last ? left : last
}

/** How strong its signal was comes with whatever a device measures. */
const carries = ({ sensors }: DeviceRow, sensor: SensorCode) =>
  sensor === 'RSSI' ? sensors.length > 0 : sensors.includes(sensor)

/** Readings of a sensor on a plot, latest first, as far as its device has reported. */
export function readings(
  plot: PlotRow,
  sensor: SensorCode,
  from: Date,
  to = new Date(),
  on: readonly DeviceRow[] = devicesOf(plot._id),
): Reading[] {
  const device = on.find((device) => carries(device, sensor))
  const last = lastMessage(device)
  if (!device || !last) return []
  // A month on a chart needs no more than a reading per hour.
  const step = Math.max(stepOf(device), to.getTime() - from.getTime() > 2 * DAY ? 3_600_000 : 0)
  const list: Reading[] = []
  for (
    let time = Math.floor(Math.min(last.getTime(), to.getTime()) / step) * step;
    time >= from.getTime();
    time -= step
  )
    list.push({ value: measure(plot, device, sensor, time, step), datetime: new Date(time) })
  return list
}

/** What a sensor reported last. */
export function latestReading(plot: PlotRow, sensor: SensorCode): Reading | undefined {
  const device = devicesOf(plot._id).find((device) => carries(device, sensor))
  const datetime = lastSync(device)
  return device && datetime && { value: measure(plot, device, sensor, datetime.getTime()), datetime }
}
