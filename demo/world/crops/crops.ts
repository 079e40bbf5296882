import type { CropCycleRecord } from '../../../src/backend/records'
import { DAY, ago } from '../clock'
import { codeOf } from '../codes'
import { Table } from '../table'

export interface AgeClass {
  _id: string
  /** The crop lives for one season, so that nobody asks for its age. */
  isForAgeDisabledSeason?: boolean
  /** Years. */
  range?: { min: number; max: number; noUpperCap?: boolean }
}

interface CropSeason {
  _id: string
  name: string
  ages: AgeClass[]
}

export interface CropKind {
  _id: string
  identifier: string
  crop: string
  varieties: { identifier: string; variety: string }[]
  seasons: CropSeason[]
  /** °C below which the crop doesn't grow, and the degree days of a day it likes best. */
  baseTemperature: number
  optimalGDD: number
  /** Coefficient between a meadow's thirst and the crop's. */
  kc: number
  /** °C and % in which it thrives. */
  likes: { temperature: [number, number]; humidity: [number, number]; soilTemperature: [number, number] }
}

const oneSeason = (id: string): AgeClass[] => [{ _id: `age-${id}`, isForAgeDisabledSeason: true }]
const years = (id: string): AgeClass[] => [
  { _id: `age-${id}-young`, range: { min: 0, max: 3 } },
  { _id: `age-${id}-bearing`, range: { min: 3, max: 8 } },
  { _id: `age-${id}-old`, range: { min: 8, max: 8, noUpperCap: true } },
]

const kind = (
  name: string,
  varieties: string[],
  seasons: string[],
  [baseTemperature, optimalGDD, kc]: [number, number, number],
  [temperature, humidity, soilTemperature]: [[number, number], [number, number], [number, number]],
  ages: (id: string) => AgeClass[] = oneSeason,
): CropKind => {
  const code = name.toUpperCase()
  const id = (text: string) => text.toLowerCase().replace(/[^a-z]+/g, '-')
  return {
    _id: `KIRVO_CROP_${code}`,
    identifier: `KIRVO_CROP_${code}`,
    crop: name,
    varieties: varieties.map((variety) => ({
      identifier: `${code}_${codeOf(variety)}`,
      variety,
    })),
    seasons: seasons.map((season) => {
      const key = `${id(name)}-${id(season)}`
      return { _id: `season-${key}`, name: season, ages: ages(key) }
    }),
    baseTemperature,
    optimalGDD,
    kc,
    likes: { temperature, humidity, soilTemperature },
  }
}

/** Every crop that the service knows, in the order in which it offers them. */
export const cropKinds = new Table<CropKind>('cropKinds', () => [
  kind(
    'Apple',
    ['Royal Delicious'],
    ['Spring'],
    [4, 14, 0.95],
    [
      [4, 24],
      [45, 80],
      [4, 20],
    ],
    years,
  ),
  kind(
    'Banana',
    ['Grand Naine'],
    ['Mrig Bahar', 'Kande Bahar'],
    [12, 16, 1.1],
    [
      [18, 34],
      [50, 85],
      [18, 30],
    ],
  ),
  kind(
    'Capsicum',
    ['Indra', 'Bachata'],
    ['Rabi'],
    [10, 14, 1.05],
    [
      [16, 29],
      [50, 80],
      [16, 27],
    ],
  ),
  kind(
    'Chilli',
    ['Teja', 'Byadgi'],
    ['Kharif', 'Rabi'],
    [10, 15, 1],
    [
      [16, 32],
      [40, 75],
      [17, 29],
    ],
  ),
  kind(
    'Grape',
    ['default', 'Thompson Seedless', 'Sonaka'],
    ['Forward pruning', 'Back pruning'],
    [10, 14, 0.85],
    [
      [22, 35],
      [50, 90],
      [15, 28],
    ],
    years,
  ),
  kind(
    'Guava',
    ['Allahabad Safeda', 'VNR Bihi'],
    ['Mrig Bahar'],
    [10, 15, 0.8],
    [
      [16, 33],
      [40, 80],
      [16, 29],
    ],
    years,
  ),
  kind(
    'Mango',
    ['Alphonso', 'Kesar'],
    ['Annual'],
    [12, 15, 0.75],
    [
      [18, 35],
      [40, 80],
      [18, 31],
    ],
    years,
  ),
  kind(
    'Onion',
    ['Bhima Shakti', 'N-53'],
    ['Rabi', 'Late kharif'],
    [7, 15, 0.95],
    [
      [13, 25],
      [40, 70],
      [14, 26],
    ],
  ),
  kind(
    'Pomegranate',
    ['Bhagwa', 'Super Bhagwa'],
    ['Ambe Bahar', 'Mrig Bahar', 'Hasta Bahar'],
    [10, 15, 0.8],
    [
      [15, 34],
      [30, 70],
      [16, 30],
    ],
    years,
  ),
  kind(
    'Potato',
    ['Kufri Jyoti'],
    [],
    [5, 13, 1.05],
    [
      [17, 27],
      [45, 80],
      [12, 22],
    ],
  ),
  kind(
    'Tomato',
    ['Abhinav', 'Arka Rakshak'],
    ['Kharif', 'Rabi', 'Summer'],
    [10, 14, 1.05],
    [
      [15, 21],
      [45, 78],
      [16, 27],
    ],
  ),
])

export const cropKind = (identifier: string | undefined) => cropKinds.get(identifier)

/** A crop of which nobody has said yet what it likes. */
export const addCropKind = (identifier: string, crop: string) =>
  cropKinds.insert({
    _id: identifier,
    identifier,
    crop,
    varieties: [],
    seasons: [],
    baseTemperature: 10,
    optimalGDD: 14,
    kc: 1,
    likes: { temperature: [15, 32], humidity: [40, 80], soilTemperature: [15, 28] },
  })

/** With what the season of a crop begins; its degree days count from that day. Other crops count from planting. */
export const seasonStarts = new Table<{ _id: string; name: string }>('seasonStarts', () =>
  [
    ['APPLE', 'SILVER_TIP'],
    ['CAPSICUM', 'TRANSPLANTATION'],
    ['CHILLI', 'TRANSPLANTATION'],
    ['GRAPE', 'PRUNING'],
    ['MANGO', 'PRUNING'],
    ['ONION', 'TRANSPLANTATION'],
    ['POMEGRANATE', 'ETHREL'],
    ['TOMATO', 'TRANSPLANTATION'],
  ].map(([crop, name]) => ({ _id: `KIRVO_CROP_${crop}`, name: name! })),
)
/** In the middle of a sentence. */
export const seasonStartOf = (cropIdentifier: string) =>
  seasonStarts.get(cropIdentifier)?.name.toLowerCase().replaceAll('_', ' ')

const LONGEST_SEASON = 1100 * DAY

/** A day on which a running season may have begun. Today in the east is still yesterday in the west. */
export const isSeasonStart = (day: unknown): day is Date =>
  day instanceof Date && day > ago(LONGEST_SEASON) && day < ago(-DAY)

/** What grows or grew where, from planting to harvest. */
interface CycleRow extends CropCycleRecord {
  customer: string
  gddCorrection?: number
  updatedBy?: string
  /** Generation of the planner with which a past season was planned; the oldest lack it. */
  version?: number
  /** Degree days that a past season had reached; those of the samples are worked out. */
  finalGDD?: number
  /** Grown before there was a planner for it. */
  isUnplanned?: boolean
}

export const crops = new Table<CycleRow>('crops')
export type CropCycle = NonNullable<ReturnType<typeof crops.get>>

/** A season has an id of its own once it is history. */
export const seasonIdOf = ({ _id, harvestDate }: CropCycle) => (harvestDate ? `season-${_id}` : _id)
export const cycleOfSeason = (seasonId: string | undefined) =>
  crops.get(seasonId) ?? crops.get(seasonId?.replace(/^season-/, ''))

/** Somebody still has to say when the crop was transplanted, pruned and so on. */
export const awaitsSeasonStart = ({ crop, transplantedOn }: CropCycle) =>
  !transplantedOn && !!seasonStartOf(crop.cropIdentifier)
