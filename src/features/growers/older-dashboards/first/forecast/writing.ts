/*
 * Supplies the formatters with which a forecast is written; hourly and daily differ only in the
 * decimals of rain, two against three.
 */
import type { ForecastWriting } from '@/features/growers/forecast'
import { chanceOfRainOver30, roundOfOrHyphen } from '@/format'
import { rainText } from '../values/readings'

const writing = (rainDecimals: number): ForecastWriting => ({
  number: roundOfOrHyphen,
  rain: (_, mm) => rainText(mm, rainDecimals),
  chance: chanceOfRainOver30,
  direction: (point) => point,
  speedUnit: () => 'kph',
  isRainAlert: () => false,
})

export const hourly = writing(2)
export const daily = writing(3)
