import { cropKind } from '../crops/crops'
import { soilOf } from '../land/soils'
import { stagesOf } from '../crops/stages'

export interface Band {
  startRange: number
  endRange: number
  status: string
}

export interface RangeStage {
  gddStart: number | 'DEFAULT'
  gddEnd: number | 'DEFAULT'
  datStart?: number | 'DEFAULT'
  datEnd?: number | 'DEFAULT'
  ranges: Band[]
}

export const statusColors = [
  { key: 'VERY_LOW', colour: '#2F6FB5' },
  { key: 'LOW', colour: '#5BA4DC' },
  { key: 'OPTIMUM', colour: '#1BA26F' },
  { key: 'HIGH', colour: '#F2A93B' },
  { key: 'VERY_HIGH', colour: '#E34646' },
  { key: 'WET', colour: '#5BA4DC' },
  { key: 'MOIST', colour: '#1BA26F' },
  { key: 'DRY', colour: '#F2A93B' },
  { key: 'VERY_DRY', colour: '#E34646' },
]

/** Five bands around what is liked, in the unit people read. */
function around([low, high]: [number, number], step: number, least: number, most: number): Band[] {
  const bounds = [least, Math.max(least, low - step), low, high, Math.min(most, high + step), most]
  return ['VERY_LOW', 'LOW', 'OPTIMUM', 'HIGH', 'VERY_HIGH']
    .map((status, index) => ({ startRange: bounds[index]!, endRange: bounds[index + 1]!, status }))
    .filter(({ startRange, endRange }) => startRange < endRange)
}

const general: Record<string, Band[]> = {
  temperature: around([14, 33], 6, -40, 85),
  humidity: around([35, 80], 15, 0, 100),
  soil_temperature: around([14, 30], 5, -40, 85),
  vpd: around([0.4, 1.6], 0.3, 0, 8),
  solar_intensity: around([0, 90], 5, 0, 100),
  leaf_wetness: around([0, 40], 30, 0, 100),
  lux: around([0, 100000], 15000, 0, 200000),
  wind_speed: around([0, 15], 10, 0, 200),
}

/** Bands that hold for any crop: of every property by its name. */
export const defaultRanges = () =>
  Object.entries(general).map(([propertyIdentifier, ranges]) => ({ propertyIdentifier, properties: { ranges } }))

/** Bands of a crop for one property, stage by stage; none where the crop has no wishes of its own. */
export function optimumRanges(cropIdentifier: string | undefined, property: string): RangeStage[] | undefined {
  const kind = cropKind(cropIdentifier)
  if (!kind) return undefined
  const { temperature, humidity, soilTemperature } = kind.likes
  const bands = ([low, high]: [number, number], delicate: boolean) => {
    // Flowers and young fruit stand less than leaves do.
    const narrow = delicate ? 2 : 0
    const likes: [number, number] = [low + narrow, high - narrow]
    return property === 'humidity' ? around(likes, 15, 0, 100) : around(likes, 6, -40, 85)
  }
  const likes = { temperature, humidity, soil_temperature: soilTemperature }[property]
  if (!likes) return undefined
  const stages: RangeStage[] = stagesOf(kind.identifier).map(({ stageName, stageStartGDD, stageEndGDD }) => ({
    gddStart: stageStartGDD,
    gddEnd: stageEndGDD,
    datStart: Math.round(stageStartGDD / 11),
    datEnd: Math.round(stageEndGDD / 11),
    ranges: bands(likes, /flower|bloom|set/i.test(stageName)),
  }))
  const always = { gddStart: 'DEFAULT', gddEnd: 'DEFAULT', datStart: 'DEFAULT', datEnd: 'DEFAULT' } as const
  return [...stages, { ...always, ranges: bands(likes, false) }]
}

/** Bands of soil moisture tension in cb. Deeper soil may dry a little further. */
export function soilMoistureBands(soilIdentifier: string | undefined, depth: 'primary' | 'secondary' = 'primary') {
  const dry = soilOf(soilIdentifier).dryAt + (depth === 'secondary' ? 5 : 0)
  return [
    { min: 0, max: 10, status: 'WET' },
    { min: 10, max: dry, status: 'MOIST' },
    { min: dry, max: dry + 20, status: 'DRY' },
    { min: dry + 20, max: 200, status: 'VERY_DRY' },
  ]
}
