import type { ForecastDayRecord, ForecastHourRecord } from '@/features/growers/forecast'
import { asNumber } from '@/format'

/** A day's forecast for the clock hour that comes next. Before midnight there is none. */
export const pointHour = ({ hour = [] }: ForecastDayRecord, now: Date): ForecastHourRecord | undefined =>
  hour.find(({ time }) => Number(time.split(' ')[1]?.split(':')[0]) === now.getHours() + 1)

const POINTS = ['N', 'NNE', 'NE', 'ENE', 'E', 'ESE', 'SE', 'SSE', 'S', 'SSW', 'SW', 'WSW', 'W', 'WNW', 'NW', 'NNW']

export const degToDir = (degrees: unknown) => POINTS[Math.floor(asNumber(degrees) / 22.5 + 0.5) % 16]
