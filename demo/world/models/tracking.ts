import { Table } from '../table'

/** A pest whose growth is followed by the warmth that it needs for each stage. */
interface TrackedPest {
  identifier: string
  name: string
  desc: string
  img: string
  creator: string
  baseTemperature: string
  thresholds: { name: string; value: number }[]
}

/** A crop with pests that a customer follows by rules of their own. */
interface OwnCropModel {
  _id: string
  customer: string
  identifier: string
  name: string
  pest: TrackedPest[]
}

export const ownCropModels = new Table<OwnCropModel>('ownCropModels', () => [
  {
    _id: 'own-model-vineyard',
    customer: 'customer-patil',
    identifier: 'OUR_VINEYARD',
    name: 'Our vineyard',
    pest: [
      {
        identifier: 'OUR_VINEYARD/STEM_BORER',
        name: 'Stem borer',
        desc: 'Look for sawdust at the foot of old vines once the first beetles fly.',
        img: '/pdd-default-icon.png',
        creator: 'user-9000000001',
        baseTemperature: '10.5',
        thresholds: [
          { name: 'Eggs', value: 120 },
          { name: 'Grubs', value: 310 },
          { name: 'Beetles', value: 760 },
        ],
      },
    ],
  },
  { _id: 'own-model-roses', customer: 'customer-patil', identifier: 'ROSES', name: 'Roses', pest: [] },
])

/** On which plots of a customer the growth of a pest is followed. */
export const trackedPests = new Table<{ _id: string; customer: string; identifier: string; plots: string[] }>(
  'trackedPests',
  () => [
    {
      _id: 'customer-patil/GROWTH_PEST_GRAPE_MEALYBUG',
      customer: 'customer-patil',
      identifier: 'GROWTH_PEST_GRAPE_MEALYBUG',
      plots: ['plot-thompson', 'plot-river'],
    },
    {
      _id: 'customer-patil/OUR_VINEYARD/STEM_BORER',
      customer: 'customer-patil',
      identifier: 'OUR_VINEYARD/STEM_BORER',
      plots: ['plot-sonaka'],
    },
  ],
)
