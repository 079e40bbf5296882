import { formatAs, minute, rainfallAmountLabel, roundOfRainFall, type RainfallUnit } from '@/format'
import type { ForecastDayRecord, ForecastHourRecord } from './backend'

/** What can be shown of an answer: days and hours that say which they are. */
export const readableDays = (days: readonly Partial<ForecastDayRecord>[] = []): ForecastDayRecord[] =>
  days.flatMap((record) =>
    record?.date
      ? { ...record, date: record.date, day: record.day ?? {}, hour: record.hour?.filter((hour) => hour?.time) }
      : [],
  )

/** The hours of the first two days, at most 24. Late in the evening the first day has none left. */
export const hoursAhead = ([today, tomorrow]: readonly ForecastDayRecord[]): ForecastHourRecord[] =>
  [...(today?.hour ?? []), ...(tomorrow?.hour ?? [])].slice(0, 24)

/** Plots without a rain figure of their own show no rain by the day. */
export const tellsRain = ([today]: readonly ForecastDayRecord[]) => today?.day.chance_of_rain_derived !== undefined

/** Text key of what a day is called, or its date. */
export function dayName(date: string, now = minute.value): string | undefined {
  const day = formatAs('YYYY-MM-DD', date)
  const after = (days: number) =>
    formatAs('YYYY-MM-DD', new Date(now.getFullYear(), now.getMonth(), now.getDate() + days))!
  if (!day || day > after(1)) return formatAs('DD/MM', date)
  return day > after(0) ? 'tomorrow' : 'today'
}

export const isPresentHour = ({ time }: ForecastHourRecord, now: Date) =>
  time.slice(0, 13) === formatAs('YYYY-MM-DD HH', now)

export const isRainAlert = (hour: ForecastHourRecord) => !!(hour.nowcasting_forecast || hour.radar_forecast)

/** An amount of rain as a forecast tells it. */
export const rainAmount = (unit: RainfallUnit | undefined, mm: unknown, inches: unknown) =>
  rainfallAmountLabel(roundOfRainFall(unit === 'INCHES' ? inches : mm), unit)
