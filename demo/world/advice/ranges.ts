import type { PropertyKeys } from '../../../src/features/staff/propertyKeys'
import { cropKind, cropKinds, type CropKind } from '../crops/crops'
import { cropIn, FOR_ALL, inForce, keyOf, type Whose } from '../knowledge/inForce'
import { rowsInForce, type SheetRow } from '../knowledge/parses'
import { stagesOf } from '../crops/stages'
import { Table } from '../table'
import { dryPointFor } from './dryPoint'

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

/** In which colour growers see a status. */
export const statusColours = new Table<{ _id: string; key: string; colour: string }>('statusColours')
const firstColours = [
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
for (const { key, colour } of firstColours) statusColours.insert({ _id: key, key, colour })

/** Five bands around what is liked, in the unit people read. */
function around([low, high]: [number, number], step: number, least: number, most: number): Band[] {
  const bounds = [least, Math.max(least, low - step), low, high, Math.min(most, high + step), most]
  return ['VERY_LOW', 'LOW', 'OPTIMUM', 'HIGH', 'VERY_HIGH']
    .map((status, index) => ({ startRange: bounds[index]!, endRange: bounds[index + 1]!, status }))
    .filter(({ startRange, endRange }) => startRange < endRange)
}

/** What holds for all crops calls nothing bad that one of them likes. */
function likedByAny(quantity: keyof CropKind['likes']): [number, number] {
  const liked = cropKinds.all().map(({ likes }) => likes[quantity])
  return [Math.min(...liked.map(([low]) => low)), Math.max(...liked.map(([, high]) => high))]
}

const general: Record<string, Band[]> = {
  temperature: around(likedByAny('temperature'), 6, -40, 85),
  humidity: around(likedByAny('humidity'), 15, 0, 100),
  soil_temperature: around(likedByAny('soilTemperature'), 5, -40, 85),
  vpd: around([0.4, 1.6], 0.3, 0, 8),
  solar_intensity: around([0, 90], 5, 0, 100),
  leaf_wetness: around([0, 40], 30, 0, 100),
  lux: around([0, 100000], 15000, 0, 200000),
  wind_speed: around([0, 15], 10, 0, 200),
}

/** Of which file the ranges are: "temperature", and the set of properties or "DEFAULT" for every crop. */
export const rangesId = (property: string, of: Partial<PropertyKeys>) => `ranges/${property}/${keyOf(of)}`

const bound = (text: string | undefined): number | 'DEFAULT' =>
  text && !Number.isNaN(Number(text)) ? Number(text) : 'DEFAULT'

/** Each line of a spreadsheet is a band; bands of the same stage follow one another. */
function stagesIn(rows: readonly SheetRow[]): RangeStage[] | undefined {
  const stages = new Map<string, RangeStage>()
  for (const row of rows) {
    const [gddStart, gddEnd] = [bound(row.GDD_START), bound(row.GDD_END)]
    const [datStart, datEnd] = [bound(row.DAT_START), bound(row.DAT_END)]
    const [startRange, endRange] = [Number(row.START_RANGE), Number(row.END_RANGE)]
    if (!row.STATUS || Number.isNaN(startRange) || Number.isNaN(endRange)) continue
    const key = [gddStart, gddEnd, datStart, datEnd].join()
    if (!stages.has(key)) stages.set(key, { gddStart, gddEnd, datStart, datEnd, ranges: [] })
    stages.get(key)!.ranges.push({ startRange, endRange, status: row.STATUS })
  }
  return stages.size ? [...stages.values()] : undefined
}

/** Bands that hold for any crop: of every property by its name. */
export const defaultRanges = () =>
  Object.entries(general).map(([propertyIdentifier, ranges]) => {
    const [sent] = stagesIn(rowsInForce(rangesId(propertyIdentifier, {}))) ?? []
    return { propertyIdentifier, properties: { ranges: sent?.ranges ?? ranges } }
  })

/** Bands of a crop for one property, stage by stage; none where the crop has no wishes of its own. */
export function optimumRanges(whose: Whose, property: string): RangeStage[] | undefined {
  const kind = cropKind(cropIn(whose))
  if (!kind) return undefined
  const sent = inForce(whose, (key) =>
    key === FOR_ALL ? undefined : stagesIn(rowsInForce(`ranges/${property}/${key}`)),
  )
  if (sent) return sent
  const { temperature, humidity, soilTemperature } = kind.likes
  const bands = ([low, high]: [number, number], delicate: boolean) => {
    // Flowers and young fruit stand less than leaves do.
    const narrow = delicate ? 1 : 0
    const likes: [number, number] = [low + narrow, high - narrow]
    return property === 'humidity' ? around(likes, 15, 0, 100) : around(likes, 6, -40, 85)
  }
  const likes = { temperature, humidity, soil_temperature: soilTemperature }[property]
  if (!likes) return undefined
  const stages: RangeStage[] = stagesOf(whose).map(({ stageName, stageStartGDD, stageEndGDD }) => ({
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
export function soilMoistureBands(soil: string | undefined, depth: 'primary' | 'secondary', whose: Whose | undefined) {
  const dry = dryPointFor(soil, whose) + (depth === 'secondary' ? 5 : 0)
  const wet = Math.min(10, dry)
  return [
    { min: 0, max: wet, status: 'WET' },
    { min: wet, max: dry, status: 'MOIST' },
    { min: dry, max: dry + 20, status: 'DRY' },
    { min: dry + 20, max: 200, status: 'VERY_DRY' },
  ]
}
