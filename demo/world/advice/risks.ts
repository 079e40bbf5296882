import { HOUR, dayNumber, dayStart } from '../clock'
import { cropOf, totalGDD } from '../crops/growth'
import { devicesOf } from '../devices/readings'
import { modelsOfConfiguration } from '../framework/pests'
import { cropIn, inForce, type Whose } from '../knowledge/inForce'
import type { PlaceName } from '../land/places'
import type { PlotRow } from '../land/plots'
import { Table } from '../table'
import { stageKey } from '../crops/cropTexts'
import { stageAt, stagesOf } from '../crops/stages'
import { everyHour } from '../weather/everyHour'
import { weatherAt } from '../weather/weather'

export type Risk = 'LOW' | 'MEDIUM' | 'HIGH' | null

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

const inside = (value: number, [low, high]: [number, number]) => value >= low && value <= high

const airAt = everyHour(weatherAt)

/**
 * Hours of the three days before in which it could spread, as a share of those that make the risk high. It is reckoned
 * when the clock strikes, so that all pages see the same for an hour.
 */
function riskShare(place: PlaceName, model: RiskModel, time: Date | number) {
  let hours = 0
  for (let back = 0; back < 72; back += 2) {
    const weather = airAt(place, Number(time) - back * HOUR)
    if (inside(weather.temperature, model.temperature) && inside(weather.humidity, model.humidity)) hours += 2
  }
  return hours / model.hours
}

const levelOf = (share: number): Risk => (share >= 1 ? 'HIGH' : share >= 0.65 ? 'MEDIUM' : share >= 0.3 ? 'LOW' : null)

/** How much a model warns at a moment. */
export const riskAt = (place: PlaceName, model: RiskModel, time: Date | number = Date.now()): Risk =>
  levelOf(riskShare(place, model, time))

/** A model's risk day by day, of the days from one number to another. Tomorrow and later it is foreseen. */
export const riskHistory = (place: PlaceName, model: RiskModel, firstDay: number, lastDay: number) =>
  Array.from({ length: Math.max(0, lastDay - firstDay + 1) }, (_, index) => {
    const isToday = firstDay + index === dayNumber(Date.now())
    const createdOn = isToday ? new Date() : new Date(dayStart(firstDay + index).getTime() + 18 * HOUR)
    const share = riskShare(place, model, createdOn)
    return { createdOn, share, risk: levelOf(share) }
  })

/** What staff have chosen for the stages of a set of properties, by the keys of their names. */
export const stageChoices = new Table<{ _id: string; byStage: Record<string, string[]> }>('stageChoices')

/** Models that one has to watch in a growth stage. */
export function modelsInStage(whose: Whose, stageName = '') {
  const name = stageKey(stageName)
  const chosen = inForce(whose, (key) => stageChoices.get(key)?.byStage[name] ?? modelsOfConfiguration(key, name))
  if (chosen) return riskModels.filter(({ identifier }) => chosen.includes(identifier))
  const index = stagesOf(whose).findIndex((stage) => stage.stageName === stageName)
  return riskModels.filter((model) => model.crop === cropIn(whose) && inside(index, model.stages))
}

/** Those of the crop's present stage. */
export function requiredModels(plot: PlotRow) {
  const cycle = cropOf(plot)
  return cycle ? modelsInStage(cycle, stageAt(cycle, totalGDD(cycle))?.stageName) : []
}

/** The models that a crop needs in each of its stages. */
export const stageModels = (crop: string) =>
  stagesOf(crop).map((_, stage) => {
    const needed = riskModels.filter((model) => model.crop === crop && inside(stage, model.stages))
    const ids = (kind: RiskModel['kind']) => needed.filter((m) => m.kind === kind).map(({ identifier }) => identifier)
    return { stageDiseases: ids('disease'), stagePests: ids('pest') }
  })

/** The disease and pest models that somebody chose for a plot, by its id, and those that are not to come by themselves. */
export const chosenModels = new Table<{ _id: string; identifiers: string[]; except: string[] | 'all' }>(
  'chosenModels',
  () => [
    {
      _id: 'plot-thompson',
      except: 'all',
      identifiers: [
        'GRAPE_DOWNY_MILDEW',
        'GRAPE_POWDERY_MILDEW',
        'GRAPE_ANTHRACNOSE',
        'PEST_GRAPE_THRIPS',
        'PEST_GRAPE_MEALYBUG',
        'POMEGRANATE_BACTERIAL_BLIGHT',
        'TOMATO_LATE_BLIGHT',
      ],
    },
  ],
)

/** Models switched on for a plot: those it needs, but for what somebody has chosen. */
export function appliedModels(plot: PlotRow) {
  const { identifiers = [], except = [] } = chosenModels.get(plot._id) ?? {}
  const needed = except === 'all' ? [] : requiredModels(plot).filter(({ identifier }) => !except.includes(identifier))
  const chosen = identifiers.flatMap((identifier) => riskModel(identifier) ?? [])
  return [...new Set([...needed, ...chosen])]
}

/** Switches a model on or off by hand. The others go on coming and going with the stages. */
export function chooseModel(plotId: string, model: string, on: boolean) {
  const { identifiers = [], except = [] } = chosenModels.get(plotId) ?? {}
  const others = (list: string[]) => list.filter((identifier) => identifier !== model)
  chosenModels.insert({
    _id: plotId,
    identifiers: on ? [...others(identifiers), model] : others(identifiers),
    except: except === 'all' ? except : on ? others(except) : [...others(except), model],
  })
}

/** Of these, the ones that know enough to warn: nobody has counted insects, and a unit in the soil doesn't feel the air. */
export function warningModels(plot: PlotRow) {
  const knowsAir = devicesOf(plot._id)[0]?.deviceType !== 'GSM_NODE4'
  return appliedModels(plot).filter(({ needsTraps, soilBorne }) => !needsTraps && (soilBorne || knowsAir))
}

/** Models that warn of a plot's crop right now. */
export const presentRisks = (plot: PlotRow) =>
  warningModels(plot).filter(
    (model) => model.crop === cropOf(plot)?.crop.cropIdentifier && riskAt(plot.place, model) === 'HIGH',
  )
