import type { PlotRecord } from '@/backend'
import type { ForecastDayRecord } from '@/features/growers/forecast'
import { asNumber } from '@/format'

type Gdd = PlotRecord['gdd']

/** Whole percent of what the crop needs, cut off; nothing where either is unknown. */
export function gddInPercent(gdd: Gdd, value: unknown): number | undefined {
  const percent = Math.trunc((100 * asNumber(value)) / asNumber(gdd?.optimalGDD))
  return Number.isFinite(percent) ? percent : undefined
}

/** What the days to come will add: a day counts once its mean lies above the base temperature. */
export function forecastGDD(gdd: Gdd, days: readonly ForecastDayRecord[]): number | undefined {
  const base = asNumber(gdd?.baseTemperature)
  if (!days.length || Number.isNaN(base)) return undefined
  const warmth = days.map(({ day }) => (asNumber(day.maxtemp_c) + asNumber(day.mintemp_c)) / 2 - base)
  return warmth.reduce((sum, degrees) => (degrees > 0 ? sum + degrees : sum), 0)
}
