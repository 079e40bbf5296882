import type { SensorCode } from '@/backend'
import { dialBand, readingBand, soilMoistureBand } from '@/format'
import { t } from '@/texts'
import type { Ranges, Visit } from './visit'

/** Sensors whose cards have a dial with the optimum ranges. */
const DIALS: SensorCode[] = ['TC', 'HUM', 'SOILTC', 'SOIL_B', 'SOIL_C']
export const hasDial = (sensor: SensorCode) => DIALS.includes(sensor)

const WORDS = ['VERY_LOW', 'LOW', 'OPTIMUM', 'HIGH', 'VERY_HIGH']

/** Staff name the statuses of the ranges; new ones are readable too. */
const wordOf = (status: string) =>
  WORDS.includes(status)
    ? t(`reading_status_${status.toLowerCase()}`)
    : status.charAt(0).toUpperCase() + status.slice(1).toLowerCase().replaceAll('_', ' ')

export interface Status {
  color?: string
  word?: string
}

/** What a reading means for the crop in its present stage; nothing where no range holds it. */
export function statusOf(visit: Visit, sensor: SensorCode, value: number | undefined, ranges?: Ranges): Status {
  if (value === undefined || !ranges?.length) return {}
  const colors = visit.optimumRangeStatusColors.data ?? {}
  if (sensor === 'SOIL_B' || sensor === 'SOIL_C') {
    const word = readingBand(ranges, value)?.status
    return {
      color: colors[soilMoistureBand(ranges, value)?.status ?? ''],
      word: word && (visit.soilMoisture.data?.labels?.[word] ?? wordOf(word)),
    }
  }
  const band = (hasDial(sensor) ? dialBand : readingBand)(ranges, value)
  return band ? { color: colors[band.status], word: wordOf(band.status) } : {}
}
