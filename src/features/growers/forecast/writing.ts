import { chanceOfRain, directionConversion, roundOf, type RainfallUnit } from '@/format'
import { t } from '@/texts'
import type { ForecastHourRecord } from './backend'
import { isRainAlert, rainAmount } from './days'

/** How a dashboard writes its forecast: each generation has ways of its own. */
export interface ForecastWriting {
  number(value: unknown): string
  rain(unit: RainfallUnit | undefined, mm: unknown, inches: unknown): string
  /** In words. */
  chance(percent: unknown, derived: unknown): string
  direction(point?: string): string | null | undefined
  /** Of the strongest wind of a day. */
  speedUnit(): string
  isRainAlert(hour: ForecastHourRecord): boolean
}

export const newestWriting: ForecastWriting = {
  number: roundOf,
  rain: rainAmount,
  chance: chanceOfRain,
  direction: directionConversion,
  speedUnit: () => t('page_dashboard_windspeed'),
  isRainAlert,
}
