/*
 * Checks that knowledge entered for one set of properties reaches exactly the crops it is meant
 * for, and that copying a planner adds one version. The tests change the shared tables and do not
 * restore them, so they compare with what they read beforehand.
 */
import { expect, test } from 'vitest'
import {
  changePropertySet,
  copyPlanner,
  cropOf,
  plannerVersions,
  plots,
  propertySetOf,
  propertySets,
  stagesOf,
} from '..'

test('stages of a variety in one zone reach those who grow it there, and nobody else', () => {
  const cycle = cropOf(plots.get('plot-thompson')!)!
  const { cropIdentifier, varietyIdentifier, season, age } = cycle.crop
  const set = propertySetOf({
    cropIdentifier,
    varietyIdentifier: varietyIdentifier!,
    seasonId: season!.id!,
    ageId: age!.id!,
    climaticZoneId: 'zone-western-plateau',
  })!
  // Before the change the plot must get the stages of its crop at large; otherwise the comparisons
  // below would prove nothing.
  const usual = stagesOf(cropIdentifier)
  expect(stagesOf(cycle)).toEqual(usual)

  // Entered out of order and as strings, to show that the stages come out sorted by their start.
  changePropertySet(set._id, {
    stages: [
      { stageName: 'Late', stageStartGDD: '101', stageEndGDD: '900' },
      { stageName: 'Early', stageStartGDD: '0', stageEndGDD: '100' },
    ],
  })
  expect(stagesOf(cycle).map(({ stageName }) => stageName)).toEqual(['Early', 'Late'])
  // Each differs in one point: the zone, the variety, or a `propertyId`, which takes the place of
  // variety, season, age and zone in the lookup.
  const others = [
    { ...set, climaticZoneId: 'zone-west-coast' },
    { ...set, varietyIdentifier: 'GRAPE_SONAKA' },
    { ...cycle, crop: { ...cycle.crop, propertyId: '00000000000000000000006a' } },
  ]
  for (const other of others) expect(stagesOf(other)).toEqual(usual)
})

test('a planner comes along to another set once, as the newest there', () => {
  // Any two sets of one zone will do, as long as they are not the same.
  const [from, to] = propertySets.find(({ climaticZoneId }) => climaticZoneId === 'zone-western-plateau')
  const versions = (set: string) => plannerVersions.find((version) => version.set === set)
  // Kept as a number, since the target may already have versions of its own.
  const before = versions(to!._id).length
  copyPlanner(from!._id, to!._id)
  expect(versions(to!._id)).toHaveLength(before + 1)
  expect(versions(to!._id).at(-1)).toMatchObject({ updatedViaCopy: { copiedFrom: { propertyId: from!._id } } })
})
