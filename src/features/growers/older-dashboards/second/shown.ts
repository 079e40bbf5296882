import type { EtoForecastDay, SensorCode } from '@/backend'
import { formatAs, roundOf, roundOfRainFall } from '@/format'
import { shownReading, shownUnit } from '@/ui/readings'

/** A unit with the blank before it. */
export const unitOf = (sensor: SensorCode) => {
  const unit = shownUnit(sensor)
  return unit ? ` ${unit}` : ''
}

/** A raw reading as this customer wants to see it. */
export const numberOf = (sensor: SensorCode, raw: unknown) =>
  (sensor === 'PLV2' ? roundOfRainFall : roundOf)(shownReading(sensor as string, raw))

export const textOf = (sensor: SensorCode, raw: unknown) => numberOf(sensor, raw) + unitOf(sensor)

/** The water that the crop needs, by its factor. */
export const waterOf = (water: number | undefined, kc: number | string) =>
  typeof water === 'number' ? roundOf(water * (Number(kc) || 1)) : '—'

/** The days after today. */
export const waterRows = (days: readonly EtoForecastDay[], kc: number | string) =>
  days.slice(1).map(({ date, evapoTranspiration }) => {
    const value = waterOf(evapoTranspiration, kc)
    return { name: formatAs('D MMM', date) ?? '—', value: value === '—' ? value : value + unitOf('ETO') }
  })
