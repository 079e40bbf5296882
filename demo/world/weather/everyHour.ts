import { hourStart } from '../clock'
import type { PlaceName } from '../land/places'

const MOST_HOURS = 20_000

/** What holds at a place for an hour is worked out once. When too much is remembered, all is forgotten. */
export function everyHour<Told>(workOut: (place: PlaceName, hour: number) => Told) {
  const known = new Map<string, Told>()
  return (place: PlaceName, time: Date | number): Told => {
    const hour = hourStart(time).getTime()
    const key = `${place}:${hour}`
    if (!known.has(key)) {
      if (known.size >= MOST_HOURS) known.clear()
      known.set(key, workOut(place, hour))
    }
    return known.get(key)!
  }
}
