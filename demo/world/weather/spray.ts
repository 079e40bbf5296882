import { DAY, HOUR, hourAndDayText, hourStart, timeText } from '../clock'
import type { PlaceName } from '../land/places'
import { everyHour } from './everyHour'
import { rainExpected } from './rain'
import { weatherAt } from './weather'

export type Verdict = 'YES' | 'MAYBE' | 'NO'

interface SprayHour {
  time: string
  createdOn: Date
  deltaT: number
  deltaTStatus: Verdict
  rainFallStatus: Verdict
  windSpeedStatus: Verdict
  sprayStatus: Verdict
  /** For pages that know no doubt: where one has to take care, they say no. */
  isSprayable: boolean
  showTime: string
}

const within = (value: number, good: [number, number], bearable: [number, number]): Verdict =>
  value >= good[0] && value <= good[1] ? 'YES' : value >= bearable[0] && value <= bearable[1] ? 'MAYBE' : 'NO'

/** Whether one can spray in the hour that holds a moment. */
export const sprayHour = everyHour((place: PlaceName, at: number): SprayHour => {
  const weather = weatherAt(place, at)
  const deltaTStatus = within(weather.deltaT, [2, 8], [1.2, 10])
  const windSpeedStatus = within(weather.windSpeed, [3, 15], [0, 20])
  const rainFallStatus = rainExpected(place, at, at + HOUR)
    ? 'NO'
    : rainExpected(place, at + HOUR, at + 4 * HOUR)
      ? 'MAYBE'
      : 'YES'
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
    isSprayable: sprayStatus === 'YES',
  }
})

/** Whether one can spray now and in the hours after this one. */
export const sprayHours = (place: PlaceName, count = 24) => ({
  now: { ...sprayHour(place, Date.now()), createdOn: new Date() },
  next: Array.from({ length: count }, (_, index) => sprayHour(place, Date.now() + (index + 1) * HOUR)),
})

/** The first good hour for a spray that is advised at some moment, as texts name it. */
export function sprayTime(place: PlaceName, advisedOn: Date | number): string | undefined {
  for (let time = Number(advisedOn); time < Number(advisedOn) + 7 * DAY; time += HOUR)
    if (sprayHour(place, time).sprayStatus === 'YES') return hourAndDayText(hourStart(time), advisedOn)
}
