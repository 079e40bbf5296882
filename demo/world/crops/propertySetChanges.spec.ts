/*
 * Changes property sets through the same calls that staff's entries take, then reads stages, risk
 * models, warmth and dry points back through a crop cycle. Neighbouring keys are read alongside,
 * so that a change which spreads too far fails as well.
 */
import { expect, test } from 'vitest'
import { restoreWorld } from '../../testing'
import {
  changePropertySet,
  copyPlanner,
  cropOf,
  dryPointFor,
  inForce,
  modelsInStage,
  plannerVersions,
  plots,
  propertySetAt,
  propertySets,
  stagesOf,
} from '..'

restoreWorld()

test('what staff enter for a variety in one zone reaches those who grow it there, and nobody else', () => {
  const cycle = cropOf(plots.get('plot-thompson')!)!
  const set = inForce(cycle, propertySetAt)!
  const usual = stagesOf(cycle.crop.cropIdentifier)
  expect(stagesOf(cycle)).toEqual(usual)

  // Entered in the wrong order on purpose: the later stage comes first here, and reading has to
  // give them back by their degree days.
  changePropertySet(set._id, {
    stages: [
      { stageName: 'Late', stageStartGDD: '101', stageEndGDD: '900' },
      { stageName: 'Early', stageStartGDD: '0', stageEndGDD: '100' },
    ],
  })
  expect(stagesOf(cycle).map(({ stageName }) => stageName)).toEqual(['Early', 'Late'])
  // Each differs from the changed set or its crop in one respect: zone, variety, or the property
  // itself.
  const others = [
    { ...set, climaticZoneId: 'zone-west-coast' },
    { ...set, varietyIdentifier: 'GRAPE_SONAKA' },
    { ...cycle, crop: { ...cycle.crop, propertyId: '00000000000000000000006a' } },
  ]
  for (const other of others) expect(stagesOf(other)).toEqual(usual)

  const stage = { stageName: 'Flowering', stageStartGDD: '0', stageEndGDD: '1700' }
  const watched = () => modelsInStage(cycle, 'Flowering').map(({ identifier }) => identifier)
  changePropertySet(set._id, { stages: [{ ...stage, stagePests: ['PEST_GRAPE_THRIPS'] }] })
  expect(watched()).toEqual(['PEST_GRAPE_THRIPS'])
  // A stage sent without pests counts as a choice of none; the usual models mustn't come back.
  changePropertySet(set._id, { stages: [stage] })
  expect(watched()).toEqual([])

  const soil = 'KIRVO_SOIL_SANDY_LOAM'
  changePropertySet(set._id, {
    mainProperties: { baseTemperature: '7', totalGDD: '1900' },
    waterRequirement: { [soil]: { waterRatio: 1, waterThreshold: 17 } },
  })
  // The Thompson plot had the usual warmth and follows to 7 and 1900, while Sonaka keeps 10 and
  // 1700.
  expect(plots.get('plot-thompson')!.gdd).toEqual({ baseTemperature: 7, optimalGDD: 1900 })
  expect(plots.get('plot-sonaka')!.gdd).toEqual({ baseTemperature: 10, optimalGDD: 1700 })
  expect([cycle, ...others].map((whose) => dryPointFor(soil, whose))).toEqual([17, 30, 30, 30])
})

test('a planner comes along to another set once, as the newest there', () => {
  // The first two sets of the zone will do.
  const [from, to] = propertySets.find(({ climaticZoneId }) => climaticZoneId === 'zone-western-plateau')
  const versions = (set: string) => plannerVersions.find((version) => version.set === set)
  const before = versions(to!._id).length
  copyPlanner(from!._id, to!._id)
  expect(versions(to!._id)).toHaveLength(before + 1)
  expect(versions(to!._id).at(-1)).toMatchObject({ updatedViaCopy: { copiedFrom: { propertyId: from!._id } } })
})
