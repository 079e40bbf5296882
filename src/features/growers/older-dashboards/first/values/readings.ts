import { asNumber, formatAs, rainUnitKey, type DateLike } from '@/format'
import { t } from '@/texts'
import { rainfallUnit, shownRain } from '@/ui/readings'

const MISSING = '-'
const fixed = (number: number, decimals: number) => (Number.isFinite(number) ? number.toFixed(decimals) : MISSING)

/** Pascals as hectopascals; no place on earth has none. */
export const hpa = (pascals: unknown) => (asNumber(pascals) ? fixed(asNumber(pascals) / 100, 2) : MISSING)

/** Millimetres of rain in the customer's unit. No rain is a figure, too. */
export const rainText = (mm: unknown, decimals = 3) => fixed(asNumber(shownRain(mm)), decimals)
export const rainWithUnit = (mm: unknown) => `${rainText(mm)} ${t(rainUnitKey(rainfallUnit.value))}`

/** What the crop drinks of what a meadow would; a factor of 0 counts as 1. */
export function cropWater(evapoTranspiration: unknown, factor: unknown): string {
  const [meadow, crop] = [asNumber(evapoTranspiration), asNumber(factor)]
  return meadow ? fixed(meadow * (crop || (crop === 0 ? 1 : NaN)), 2) : MISSING
}

/** January 5, 2025 3:04 PM */
export const longDate = (date?: DateLike) => formatAs('MMMM D, YYYY h:mm A', date)

const LIGHT: readonly [lux: number, word: string][] = [
  [10, 'pitch_black'],
  [50, 'very_dark'],
  [200, 'dark_indoors'],
  [400, 'dim_indoors'],
  [1000, 'normal_indoors'],
  [5000, 'bright_indoors'],
  [10_000, 'dim_outdoors'],
  [30_000, 'cloudy_outdoors'],
  [100_000, 'direct_sunlight'],
]

/** Text key of what so much light is like; nothing without light or beyond the sun's. */
export function luxInterpretation(reading: unknown): string | undefined {
  const lux = asNumber(reading)
  const found = lux ? LIGHT.find(([most]) => lux <= most) : undefined
  return found && `lux_interpretation_${found[1]}`
}
