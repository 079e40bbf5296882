import { Table } from '../table'
import { stagesOf } from './stages'

export interface RiskModel {
  identifier: string
  kind: 'disease' | 'pest'
  crop: string
  /** Lives in the ground, so that soil sensors are enough to foresee it. */
  soilBorne?: boolean
  /** Counts insects in traps; without a count it has no value. */
  needsTraps?: boolean
  /** °C and % of air moisture in which it spreads. */
  temperature: [number, number]
  humidity: [number, number]
  /** Hours of such weather within three days that make the risk high. */
  hours: number
  /** Growth stages, counted from 0, in which one has to watch it. */
  stages: [number, number]
}

type Rule = [string, RiskModel['temperature'], RiskModel['humidity'], number, RiskModel['stages'], ('soil' | 'traps')?]

const dewy: [number, number] = [80, 100]
const damp: [number, number] = [60, 100]
const dry: [number, number] = [0, 50]

const rules: Record<string, Rule[]> = {
  GRAPE: [
    ['GRAPE_DOWNY_MILDEW', [12, 25], dewy, 22, [1, 6]],
    ['GRAPE_POWDERY_MILDEW', [18, 30], [40, 80], 34, [1, 7]],
    ['GRAPE_ANTHRACNOSE', [20, 32], dewy, 16, [1, 4]],
    ['GRAPE_BOTRYTIS_BUNCH_ROT', [14, 26], [85, 100], 40, [6, 8]],
    ['GRAPE_NEMATODE', [16, 32], damp, 60, [0, 8], 'soil'],
    ['PEST_GRAPE_THRIPS', [20, 34], dry, 20, [2, 5]],
    ['PEST_GRAPE_MEALYBUG', [18, 32], [35, 75], 50, [4, 8], 'traps'],
    ['PEST_GRAPE_LEAFHOPPER_JASSID', [22, 34], dry, 40, [1, 5]],
    ['PEST_GRAPE_FLEA_BEETLE', [16, 30], [30, 80], 90, [0, 1]],
  ],
  POMEGRANATE: [
    ['POMEGRANATE_BACTERIAL_BLIGHT', [24, 34], damp, 12, [1, 6]],
    ['POMEGRANATE_CERCOSPORA_LEAF_SPOT', [18, 30], dewy, 14, [1, 5]],
    ['POMEGRANATE_ANTHRACNOSE', [20, 32], dewy, 20, [2, 6]],
    ['POMEGRANATE_WILT', [16, 32], damp, 32, [0, 6], 'soil'],
    ['POMEGRANATE_ROOT_KNOT_NEMATODE', [14, 30], damp, 50, [0, 6], 'soil'],
    ['PEST_POMEGRANATE_THRIPS', [20, 34], dry, 26, [1, 3]],
    ['PEST_POMEGRANATE_ANAR_BUTTERFLY', [18, 32], [30, 80], 60, [2, 5], 'traps'],
    ['PEST_POMEGRANATE_FRUIT_SUCKING_MOTH', [18, 30], damp, 30, [4, 6]],
  ],
  GUAVA: [
    ['GUAVA_ANTHRACNOSE', [20, 32], dewy, 16, [2, 5]],
    ['GUAVA_FUSARIUM_WILT', [18, 32], damp, 36, [0, 5], 'soil'],
    ['PEST_GUAVA_FRUITFLY', [18, 32], [40, 90], 40, [3, 5], 'traps'],
    ['PEST_GUAVA_MEALY_BUG', [20, 34], dry, 30, [1, 5]],
    ['PEST_GUAVA_TEA_MOSQUITO_BUG', [18, 30], damp, 36, [1, 3]],
  ],
  BANANA: [
    ['BANANA_SIGATOKA', [18, 30], dewy, 18, [1, 6]],
    ['BANANA_BUNCHY_TOP', [20, 32], [40, 80], 70, [0, 3]],
    ['BANANA_PANAMA_WILT', [18, 32], damp, 34, [0, 6], 'soil'],
    ['BANANA_RHIZOME_ROT', [20, 34], damp, 44, [0, 2], 'soil'],
    ['PEST_BANANA_APHIDS', [18, 30], [40, 90], 46, [0, 4]],
    ['PEST_BANANA_RHIZOME_WEEVIL', [20, 32], damp, 40, [0, 5], 'traps'],
  ],
  TOMATO: [
    ['TOMATO_LATE_BLIGHT', [12, 22], [85, 100], 20, [1, 5]],
    ['TOMATO_EARLY_BLIGHT', [20, 30], damp, 18, [1, 5]],
    ['PEST_TOMATO_WHITEFLY', [20, 34], dry, 28, [0, 5]],
    ['PEST_TOMATO_LEAF_MINER', [18, 32], [30, 70], 50, [1, 5]],
  ],
  CHILLI: [
    ['CHILLI_ANTHRACNOSE', [20, 32], dewy, 16, [2, 5]],
    ['CHILLI_POWDERY_MILDEW', [18, 30], [40, 80], 50, [1, 5]],
    ['CHILLI_EARLY_BLIGHT', [22, 30], damp, 22, [1, 4]],
    ['PEST_CHILLI_THRIPS', [20, 34], dry, 24, [0, 5]],
  ],
  EGGPLANT: [
    ['EGGPLANT_POWDERY_MILDEW', [18, 30], [40, 80], 46, [1, 5]],
    ['EGGPLANT_EARLY_BLIGHT', [20, 30], damp, 22, [1, 5]],
  ],
  POTATO: [
    ['POTATO_EARLY_BLIGHT', [20, 30], damp, 20, [1, 4]],
    ['POTATO_LATE_BLIGHT', [10, 22], [80, 100], 24, [1, 4]],
  ],
  APPLE: [
    ['APPLE_SCAB', [6, 24], dewy, 20, [1, 7]],
    ['APPLE_MARSSONINA_BLOTCH', [16, 28], dewy, 20, [5, 9]],
    ['PEST_APPLE_WOOLLY_APHID', [12, 28], [40, 90], 40, [2, 8]],
  ],
  MANGO: [
    ['MANGO_POWDERY_MILDEW', [18, 30], [50, 90], 44, [1, 3]],
    ['MANGO_ANTHRACNOSE', [22, 32], dewy, 14, [1, 5]],
  ],
}

export const riskModels: RiskModel[] = Object.entries(rules).flatMap(([crop, list]) =>
  list.map(([identifier, temperature, humidity, hours, stages, mark]) => ({
    identifier,
    kind: identifier.startsWith('PEST_') ? ('pest' as const) : ('disease' as const),
    crop: `KIRVO_CROP_${crop}`,
    soilBorne: mark === 'soil',
    needsTraps: mark === 'traps',
    temperature,
    humidity,
    hours,
    stages,
  })),
)

export const riskModel = (identifier: string) => riskModels.find((model) => model.identifier === identifier)

/** Models that a crop needs in one of its stages, counted from 0, unless somebody says otherwise. */
export const usualModels = (crop: string, stage: number) =>
  riskModels.filter(({ crop: own, stages: [first, last] }) => own === crop && first <= stage && stage <= last)

/** The same for each of its stages. */
export const stageModels = (crop: string) =>
  stagesOf(crop).map((_, stage) => {
    const needed = usualModels(crop, stage)
    const ids = (kind: RiskModel['kind']) => needed.filter((m) => m.kind === kind).map(({ identifier }) => identifier)
    return { stageDiseases: ids('disease'), stagePests: ids('pest') }
  })

/** What staff have chosen for the stages of a set of properties, by the keys of their names. */
export const stageChoices = new Table<{ _id: string; byStage: Record<string, string[]> }>('stageChoices')
