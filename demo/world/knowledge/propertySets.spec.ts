import { expect, test } from 'vitest'
import { ObjectId } from '../../../src/backend/wireValues'
import { changePropertySet, copyPlanner, plannerVersions, propertySets, stagesOf } from '..'

test('growers of a variety see the stages that staff enter for it, and nobody else does', () => {
  const set = propertySets.find(({ varietyIdentifier }) => varietyIdentifier === 'GRAPE_SONAKA')[0]!
  const { cropIdentifier, varietyIdentifier, seasonId, ageId } = set
  const grown = { cropIdentifier, varietyIdentifier, season: { id: seasonId }, age: { id: ageId } }
  const before = stagesOf(cropIdentifier)
  expect(stagesOf(grown)).toEqual(before)

  changePropertySet(set._id, {
    stages: [
      { stageName: 'Late', stageStartGDD: '101', stageEndGDD: '900' },
      { stageName: 'Early', stageStartGDD: '0', stageEndGDD: '100' },
    ],
  })
  expect(stagesOf(grown).map(({ stageName }) => stageName)).toEqual(['Early', 'Late'])
  expect(stagesOf({ ...grown, varietyIdentifier: 'GRAPE_THOMPSON_SEEDLESS' })).toEqual(before)
  // In the second framework the stages hang on the configuration alone.
  expect(stagesOf({ ...grown, propertyId: new ObjectId('00000000000000000000006a') })).toEqual(before)
})

test('a planner comes along to another set once, as the newest there', () => {
  const [from, to] = propertySets.find(({ climaticZoneId }) => climaticZoneId === 'zone-western-plateau')
  const versions = (set: string) => plannerVersions.find((version) => version.set === set)
  const before = versions(to!._id).length
  copyPlanner(from!._id, to!._id)
  expect(versions(to!._id)).toHaveLength(before + 1)
  expect(versions(to!._id).at(-1)).toMatchObject({ updatedViaCopy: { copiedFrom: { propertyId: from!._id } } })
})
