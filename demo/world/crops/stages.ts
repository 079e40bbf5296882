import type { CropStageSpan } from '../../../src/backend/records'
import { cropIn, inForce, type Whose } from '../knowledge/inForce'
import { Table } from '../table'

/** Growth stages with the degree days at which each ends. */
const stagesByCrop: Record<string, [string, number][]> = {
  KIRVO_CROP_APPLE: [
    ['Dormant', 60],
    ['Silver Tip', 130],
    ['Green Tip', 210],
    ['Pink Stage', 320],
    ['Bloom', 430],
    ['Petal Fall', 540],
    ['Fruit Set', 760],
    ['Fruit Development', 1700],
    ['Fruit Maturity', 2200],
    ['Harvesting', 2500],
  ],
  KIRVO_CROP_BANANA: [
    ['Suckers', 700],
    ['Vegetative Growth', 2200],
    ['Shoot Development', 3000],
    ['Flowering Initiation', 3400],
    ['Finger Setting', 3900],
    ['Bunch Development', 4800],
    ['Harvesting', 5200],
  ],
  KIRVO_CROP_GRAPE: [
    ['Pruning', 60],
    ['Bud Burst', 170],
    ['Inflorescence', 330],
    ['Flowering', 480],
    ['Fruit Setting', 640],
    ['Pea Size', 880],
    ['Berry Touch', 1150],
    ['Veraison', 1400],
    ['Harvesting', 1700],
  ],
  KIRVO_CROP_GUAVA: [
    ['Pruning', 120],
    ['New Leaves', 500],
    ['Flowering', 900],
    ['Fruit Set', 1200],
    ['Fruit Development', 2100],
    ['Harvesting', 2600],
  ],
  KIRVO_CROP_MANGO: [
    ['Rest Period', 500],
    ['Flower Bud Initiation', 900],
    ['Panicle Emergence and Flowering', 1300],
    ['Fruit Set', 1700],
    ['Fruit Development', 2700],
    ['Harvesting', 3200],
  ],
  KIRVO_CROP_ONION: [
    ['Seedling', 250],
    ['Early Vegetative', 650],
    ['Vegetative Growth', 1000],
    ['Ripening', 1500],
    ['Harvesting', 1700],
  ],
  KIRVO_CROP_POMEGRANATE: [
    ['Defoliation', 150],
    ['New Leaves', 420],
    ['Flowering', 900],
    ['Fruit Set', 1250],
    ['Fruit Development', 2300],
    ['Fruit Maturity', 2800],
    ['Harvesting', 3100],
  ],
}

const vegetables: [string, number][] = [
  ['Seedling', 200],
  ['Vegetative Growth', 600],
  ['Flowering', 900],
  ['Fruit Set', 1150],
  ['Fruit Development', 1500],
  ['Continuous Harvesting', 2200],
]

/** What staff have entered for a set of properties, or in the second framework for a configuration. */
const entered = new Table<{ _id: string; stages: CropStageSpan[] }>('enteredStages')

/** Without stages of its own a crop has its usual ones. */
export function enterStages(_id: string, stages: CropStageSpan[]) {
  if (stages.length) entered.insert({ _id, stages })
  else entered.remove(_id)
}
export const enteredStageNames = () => entered.all().flatMap(({ stages }) => stages.map(({ stageName }) => stageName))

function usualStages(crop: string): CropStageSpan[] {
  const stages = stagesByCrop[crop] ?? vegetables
  return stages.map(([stageName, stageEndGDD], index) => ({
    stageName,
    stageStartGDD: index ? stages[index - 1]![1] + 1 : 0,
    stageEndGDD,
  }))
}

/** Both bounds of a span belong to it. */
export const stagesOf = (whose: Whose): CropStageSpan[] =>
  inForce(whose, (key) => entered.get(key)?.stages) ?? usualStages(cropIn(whose))

/** The stage a crop is in; after the last one none. */
export const stageAt = (whose: Whose, gdd: number) =>
  stagesOf(whose).find((stage) => Math.floor(gdd) <= stage.stageEndGDD)

/** How much water a crop takes rises until the fruit is full. */
export const factorInStage = (kc: number, stage: number, stages: number) =>
  Math.round(kc * (0.5 + 0.6 * Math.sin((Math.PI * (stage + 1)) / (stages + 1))) * 100) / 100
