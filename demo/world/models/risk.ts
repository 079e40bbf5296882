import { HOUR, dayNumber, dayStart } from '../clock'
import type { RiskModel } from '../crops/riskModels'
import type { PlaceName } from '../land/places'
import { everyHour } from '../weather/everyHour'
import { weatherAt } from '../weather/weather'

export type Risk = 'LOW' | 'MEDIUM' | 'HIGH' | null

const inside = (value: number, [low, high]: [number, number]) => value >= low && value <= high

const airAt = everyHour(weatherAt)

/**
 * Hours of the three days before in which it could spread, as a share of those that make the risk high. It is reckoned
 * when the clock strikes, so that all pages see the same for an hour.
 */
function riskShare(place: PlaceName, model: RiskModel, time: Date | number) {
  let hours = 0
  for (let back = 0; back < 72; back += 2) {
    const weather = airAt(place, Number(time) - back * HOUR)
    if (inside(weather.temperature, model.temperature) && inside(weather.humidity, model.humidity)) hours += 2
  }
  return hours / model.hours
}

const levelOf = (share: number): Risk => (share >= 1 ? 'HIGH' : share >= 0.65 ? 'MEDIUM' : share >= 0.3 ? 'LOW' : null)

/** How much a model warns at a moment. */
export const riskAt = (place: PlaceName, model: RiskModel, time: Date | number = Date.now()): Risk =>
  levelOf(riskShare(place, model, time))

/** A model's risk day by day, of the days from one number to another. Tomorrow and later it is foreseen. */
export const riskHistory = (place: PlaceName, model: RiskModel, firstDay: number, lastDay: number) =>
  Array.from({ length: Math.max(0, lastDay - firstDay + 1) }, (_, index) => {
    const isToday = firstDay + index === dayNumber(Date.now())
    const createdOn = isToday ? new Date() : new Date(dayStart(firstDay + index).getTime() + 18 * HOUR)
    const share = riskShare(place, model, createdOn)
    return { createdOn, share, risk: levelOf(share) }
  })
