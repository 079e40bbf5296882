import type { PlotCropRecord } from '@/backend'
import type { CropWeather } from '@/features/growers/forecast'
import { cropConditions } from '@/format'

type Band = readonly [from: number, to: number]

const isIn = (bands: readonly Band[] = [], value: number) => bands.some(([from, to]) => from <= value && value <= to)
const isBelowEnd = (bands: readonly Band[], value: number) => bands.some(([from, to]) => from <= value && value < to)

/** What is bad at the bottom of the scale is bad below it, too: frost is no relief. */
const openBelow = (bands: readonly Band[]) => bands.map(([from, to], place): Band => [place ? from : -Infinity, to])

interface Judged {
  /** Nothing for a crop whose wishes are not known, and where warmth and damp disagree. */
  weather?: CropWeather
  isBadTemperature: boolean
  isBadHumidity: boolean
}

/** What the air, in °C and in % of humidity, means for a crop at this time of day. */
export function judgeAir(crop: PlotCropRecord | undefined, temperature: number, humidity: number, now: Date): Judged {
  const wishes = cropConditions(crop?.cropIdentifier)
  if (!wishes) return { isBadTemperature: false, isBadHumidity: false }
  const time = now.getHours() >= 6 && now.getHours() < 18 ? 'day' : 'night'
  const warmth = wishes.temperature[time]
  const damp = wishes.humidity?.[time]
  const badWarmth = openBelow(warmth.bad)

  const condition = (['good', 'normal', 'bad'] as const).find((name) => {
    const bands = name === 'bad' ? badWarmth : warmth[name]
    return damp ? isIn(bands, temperature) && isIn(damp[name], humidity) : isBelowEnd(bands, temperature)
  })
  return {
    weather: condition && {
      condition,
      conditionLabel: `${condition}_weather_condition_for_crop_label`,
      crop: crop?.cropName,
    },
    isBadTemperature: isIn(badWarmth, temperature),
    isBadHumidity: isIn(damp?.bad, humidity),
  }
}
