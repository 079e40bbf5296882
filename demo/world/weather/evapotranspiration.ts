import { dateText, dayNumber, dayStart } from '../clock'
import type { PlaceName } from '../land/places'
import { weatherOfDay } from './weather'

/** Water that a meadow drinks, in mm, of `count` days from the one that holds `from`. */
export const evapotranspiration = (place: PlaceName, from: Date | number, count: number) =>
  Array.from({ length: count }, (_, index) => {
    const { day, et0 } = weatherOfDay(place, dayNumber(from) + index)
    return { date: dateText(dayStart(day)), createdOn: dayStart(day), et0: Number(et0.toFixed(2)) }
  })
