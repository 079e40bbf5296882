/*
 * Rates hours of weather at a place for spraying. Delta T, wind and rain each get a verdict, and
 * the worst of the three becomes the verdict of the hour. The list for now and the hours ahead
 * applies the same rating to each hour.
 */
import { HOUR, timeText } from '../clock'
import type { PlaceName } from '../land/places'
import { hoursFrom, rainBetween, weatherAt, type Weather } from '../weather/weather'

export type Verdict = 'YES' | 'MAYBE' | 'NO'

interface SprayHour {
  time: string
  createdOn: Date
  deltaT: number
  deltaTStatus: Verdict
  rainFallStatus: Verdict
  windSpeedStatus: Verdict
  sprayStatus: Verdict
  /** The same for pages that know no doubt. */
  isSprayable: boolean
  showTime: string
}

/**
 * Both ends of a range belong to it, and the good one is tried first. For wind, 15 gives YES, 15.1
 * MAYBE and 20.1 NO.
 */
const within = (value: number, good: [number, number], bearable: [number, number]): Verdict =>
  value >= good[0] && value <= good[1] ? 'YES' : value >= bearable[0] && value <= bearable[1] ? 'MAYBE' : 'NO'

export function sprayHour(place: PlaceName, weather: Weather): SprayHour {
  const at = weather.time.getTime()
  const now = rainBetween(place, at, at + HOUR)
  const soon = rainBetween(place, at + HOUR, at + 4 * HOUR)
  // Judged before rounding: 8.04 is MAYBE although the result shows a delta T of 8.
  const deltaTStatus = within(weather.deltaT, [2, 8], [1.2, 10])
  const windSpeedStatus = within(weather.windSpeed, [3, 15], [0, 20])
  // Rain in the hour itself forbids spraying, rain in the three hours after it only casts doubt.
  // Exactly 0.2 still passes as dry.
  const rainFallStatus = now > 0.2 ? 'NO' : soon > 0.2 ? 'MAYBE' : 'YES'
  const all = [deltaTStatus, windSpeedStatus, rainFallStatus]
  const sprayStatus = all.includes('NO') ? 'NO' : all.includes('MAYBE') ? 'MAYBE' : 'YES'
  return {
    time: timeText(at),
    showTime: timeText(at).slice(11),
    createdOn: weather.time,
    deltaT: Number(weather.deltaT.toFixed(1)),
    deltaTStatus,
    rainFallStatus,
    windSpeedStatus,
    sprayStatus,
    isSprayable: sprayStatus !== 'NO',
  }
}

/** Whether one can spray now and in the hours after this one. */
export const sprayHours = (place: PlaceName, count = 24) => ({
  now: sprayHour(place, weatherAt(place, Date.now())),
  next: hoursFrom(place, Date.now() + HOUR, count).map((weather) => sprayHour(place, weather)),
})
