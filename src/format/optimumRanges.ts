import dayjs from 'dayjs'
import type { OptimumRangeBand } from './bands'
import type { DateLike } from './dates'
import { minute } from './now'

/** By which property the ranges of a sensor are kept. Soil moisture has some for each depth. */
export const rangeProperties: Readonly<Partial<Record<string, string>>> = {
  TC: 'temperature',
  HUM: 'humidity',
  SOILTC: 'soil_temperature',
  SOIL_B: 'primary_soil_moisture',
  SOIL_C: 'secondary_soil_moisture',
  VPD: 'vpd',
  LDR: 'solar_intensity',
  LW: 'leaf_wetness',
  LUX: 'lux',
  ANE: 'wind_speed',
}

type Bound = number | 'DEFAULT'

/** The bands of one growth stage, found by growing degree days or by days after transplanting. */
export interface OptimumRangeStage {
  gddStart?: Bound
  gddEnd?: Bound
  datStart?: Bound
  datEnd?: Bound
  ranges: OptimumRangeBand[]
}

const holds = (start: Bound | undefined, end: Bound | undefined, value: number) =>
  typeof start === 'number' && typeof end === 'number' && start <= value && value <= end

/** The bands of the stage the crop is in, else those of the DEFAULT stage. */
export function getStageSpecificSensorData(
  stages?: readonly OptimumRangeStage[] | null,
  gdd?: number | null,
  transplantedOn?: DateLike | null,
): OptimumRangeBand[] | undefined {
  const days = transplantedOn ? dayjs(minute.value).diff(transplantedOn, 'day', true) : NaN
  const stage = gdd
    ? stages?.find(({ gddStart, gddEnd }) => holds(gddStart, gddEnd, gdd))
    : stages?.find(({ datStart, datEnd }) => holds(datStart, datEnd, days))
  return (stage ?? stages?.find(({ gddStart, gddEnd }) => gddStart === 'DEFAULT' && gddEnd === 'DEFAULT'))?.ranges
}

interface MoistureBand {
  min: number
  max: number
  status: string
}

interface MoistureStatus {
  primarySoilMoistureStatus?: MoistureBand[]
  secondarySoilMoistureStatus?: MoistureBand[]
}

/** By soil identifier: one set for the soil-moisture unit, one per growth stage for every other device. */
export interface SoilMoistureEntry {
  cropIdentifier?: string
  configuration?: Record<
    string,
    MoistureStatus | (MoistureStatus & { gdd?: { min?: number | string; max?: number | string } })[]
  >
}

const toBands = (bands: MoistureBand[] = []): OptimumRangeBand[] =>
  bands.map(({ min, max, status }) => ({ status, startRange: min, endRange: max }))

const bound = (value?: number | string): Bound => {
  const number = parseFloat(String(value))
  return Number.isNaN(number) ? 'DEFAULT' : number
}

/** Soil moisture ranges as stages, for both depths. */
export function formatSoilMoistureData(
  entry: SoilMoistureEntry,
  deviceType?: string,
  soilIdentifier = '',
): Record<'primary' | 'secondary', OptimumRangeStage[]> {
  const found = entry.configuration?.[soilIdentifier]
  const sets = found ? [found].flat() : []
  const stages = (depth: keyof MoistureStatus): OptimumRangeStage[] =>
    sets.map((set) => {
      const gdd = deviceType !== 'GSM_NODE4' && 'gdd' in set ? set.gdd : undefined
      return { gddStart: bound(gdd?.min), gddEnd: bound(gdd?.max), ranges: toBands(set[depth]) }
    })
  return { primary: stages('primarySoilMoistureStatus'), secondary: stages('secondarySoilMoistureStatus') }
}
