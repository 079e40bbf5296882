/*
 * Checks how applied models are parted by crop and how the dials are then built and ordered. The
 * dials helper feeds one step into the other for a grape plot and squeezes each dial into a
 * string, so a case states order and content at once.
 */
import { expect, it } from 'vitest'
import type { AppliedRiskModel, RiskMap } from './backend'
import { categorizeAppliedModels, getFormattedRiskData } from './riskModels'

const GRAPE = 'KIRVO_CROP_GRAPE'

/** Each dial in a word: its model, its level or "?", and the remark. */
const dials = (all: string[], required: string[], models: AppliedRiskModel[], risks: RiskMap) =>
  getFormattedRiskData({ all, required, applied: categorizeAppliedModels(GRAPE, models), risks }).map(
    ({ riskName, riskValue = '?', disclaimer }) =>
      [riskName, riskValue, disclaimer?.key.replace(/risk_dial_|_disclaimer/g, '')].filter(Boolean).join(' '),
  )
/**
 * The lower-case name is turned into KIRVO_CROP_GRAPE, so these models belong to the plot's own
 * crop.
 */
const grape = (identifier: string) => ({ identifier, parentCrop: 'grape' })

// In the last case B is required and has a level, C has a level but is not required, D is applied
// without a level, and A is required but not applied: four groups, in that order.
it.each<[string, Parameters<typeof dials>, string[]]>([
  ['needed and on', [['A'], ['A'], [grape('A')], { A: 'HIGH' }], ['A HIGH']],
  ['no risk is a value', [[], ['A'], [grape('A')], { A: 'NO_RISK' }], ['A NO_RISK']],
  [
    'neither a missing value nor an unknown word is one',
    [['A'], ['A', 'B'], [grape('A'), grape('B'), grape('C')], { B: undefined, C: 'DIRE' }],
    ['A ? risk_error', 'B ? risk_error', 'C ? risk_error'],
  ],
  ['off', [['A', 'B'], ['A'], [], {}], ['A ? required_model_unapplied', 'B ? model_not_recommended']],
  [
    'of another crop, and needed here too',
    [['A'], ['A'], [{ identifier: 'A', parentCrop: 'Guava' }], { A: 'LOW' }],
    ['A LOW other_crop_model', 'A ? required_model_unapplied'],
  ],
  [
    'known risks first',
    [['A', 'B', 'C', 'D'], ['A', 'B'], [grape('D'), grape('C'), grape('B')], { B: 'MEDIUM', C: 'HIGH' }],
    ['B MEDIUM', 'C HIGH applied_model_not_required', 'D ? risk_error', 'A ? required_model_unapplied'],
  ],
])('orders the dials: %s', (_, given, expected) => expect(dials(...given)).toEqual(expected))

it('parts models by the crop they belong to', () => {
  // Guava has to be among supportedCrops and Dragon Fruit must not be. D has no parent crop and is
  // dropped from all the lists.
  const models = [
    grape('A'),
    { identifier: 'B', parentCrop: 'Guava' },
    { identifier: 'C', parentCrop: 'Dragon Fruit' },
    { identifier: 'D' },
  ]
  expect(categorizeAppliedModels(GRAPE, models)).toEqual({
    currentCrop: ['A'],
    otherCrops: ['B'],
    unsupportedCrops: ['C'],
    cropOfModel: { B: 'KIRVO_CROP_GUAVA' },
  })
})
