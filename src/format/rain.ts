import { t } from '@/texts'
import { asNumber } from './numbers'

export type RainfallUnit = 'MM' | 'INCHES'

const word = (value: number, low: number, medium: number, high: number) =>
  t(
    value >= high
      ? 'forecast_high'
      : value >= medium
        ? 'forecast_medium'
        : value >= low
          ? 'forecast_low'
          : 'forecast_no',
  )

/** Nobody may read "no rain" where nothing is known. */
const unknown = (chance: unknown, derivedRain: unknown) =>
  Number.isNaN(asNumber(derivedRain === undefined ? chance : derivedRain))

/** A rain figure in millimetres decides alone as soon as there is one; else the chance in percent. */
export function chanceOfRain(chance: unknown, derivedRain?: unknown): string {
  if (unknown(chance, derivedRain)) return '—'
  return derivedRain === undefined ? word(asNumber(chance), 30, 50, 85) : word(asNumber(derivedRain), 3, 5, 8)
}

/** On first-generation pages a chance of exactly 30 % still counts as none. */
export function chanceOfRainOver30(chance: unknown, derivedRain?: unknown): string {
  if (unknown(chance, derivedRain)) return '-'
  return derivedRain === undefined && asNumber(chance) === 30 ? t('forecast_no') : chanceOfRain(chance, derivedRain)
}

export const rainUnitKey = (unit?: RainfallUnit) =>
  unit === 'INCHES' ? 'page_dashboard_rainFall_inches' : 'page_dashboard_rainFall_mm'

/** Forecasts don't promise more than 50 mm or 2 inches: 63 is shown as 50+. */
export function rainfallAmountLabel(amount: string | number, unit?: RainfallUnit): string {
  const cap = unit === 'INCHES' ? 2 : 50
  return parseFloat(String(amount)) >= cap ? `${cap}+` : String(amount)
}
