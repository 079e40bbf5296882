import type { SensorCode } from '@/backend'
import type { Ranges, Visit } from '@/features/growers/plot-visit'
import { dialBand, readingBand, soilMoistureBand, statusWord } from '@/format'

/** Sensors whose cards have a dial with the optimum ranges. */
const DIALS: SensorCode[] = ['TC', 'HUM', 'SOILTC', 'SOIL_B', 'SOIL_C']
export const hasDial = (sensor: SensorCode) => DIALS.includes(sensor)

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
      word: word && (visit.soilMoisture.data?.labels?.[word] ?? statusWord(word)),
    }
  }
  const band = (hasDial(sensor) ? dialBand : readingBand)(ranges, value)
  return band ? { color: colors[band.status], word: statusWord(band.status) } : {}
}
