import { asNumber, withoutNoise } from '@/format'
import { t } from '@/texts'
import type { TimedValue } from '../backend'

const HOUR = 3_600_000

/** A leaf that is wet stays so until the next reading; what lies beside an unreadable one is not known. */
export function leafWetnessHours(readings: readonly TimedValue[]): number {
  const time = (place: number) => new Date(readings[place]!.datetime).getTime()
  const wet = readings.flatMap(({ value }, place) => {
    const next = readings[place + 1]
    const lasts = asNumber(value) >= 1 && next && !Number.isNaN(asNumber(next.value))
    return lasts ? time(place + 1) - time(place) : []
  })
  return wet.reduce((sum, length) => sum + length, 0) / HOUR
}

/** "5 hours 30 mins"; nothing for a leaf that stayed dry. */
export function wetnessDuration(hours: number): string | undefined {
  if (!hours) return undefined
  const minutes = Math.floor(withoutNoise(hours * 60))
  return `${Math.floor(minutes / 60)} ${t('page_dashboard_hours')} ${minutes % 60} ${t('page_dashboard_mins')}`
}

export const leafWetnessLook = (percent: unknown) => {
  const wetness = asNumber(percent)
  return wetness <= 2 ? 'leaf-green-label' : wetness < 8 ? 'leaf-dark-warning-label' : 'leaf-normal-label'
}
