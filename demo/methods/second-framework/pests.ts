/*
 * Lists the pests known for a crop and edits which of them belong to a stage of a property set.
 * Both edits check their request against the stored set and then go through change, which rewrites
 * the lists of the whole set and notes the difference in the log.
 */
import type { CropFrameworkMethods, StagePestsRecord } from '../../../src/features/staff/second-framework/backend'
import type { Caller } from '../../protocol/caller'
import { changeStagePests, noteChange, pestModels, stagePestsOf } from '../../world'
import type { Handlers } from '../handlers'
import { changeableSet } from './changeableSet'

type Methods = 'getPestListForCrop' | 'setPestToStage' | 'deleteStagePestData'
type Lists = Record<string, StagePestsRecord>

/** The log names what a stage gained and lost. */
function change(caller: Caller, id: string, cropIdentifier: string, stage: string, edit: (before: Lists) => Lists) {
  const before = stagePestsOf(id)
  const after = edit(before)
  const had = before[stage]?.pestList ?? []
  const has = after[stage]?.pestList ?? []
  changeStagePests(id, after)
  // Going from A and B to B and C notes C as added and A as removed. A list that stays the same is
  // not noted at all.
  const deeds = [
    ['ADD_PEST_TO_STAGE', has.filter((pest) => !had.includes(pest))],
    ['REMOVE_PEST_FROM_STAGE', had.filter((pest) => !has.includes(pest))],
  ] as const
  for (const [type, pestList] of deeds)
    if (pestList.length) noteChange(caller, type, { _id: id }, { pestList, stage, cropIdentifier })
}

export const frameworkPests: Handlers<Pick<CropFrameworkMethods, Methods>> = {
  getPestListForCrop({ cropIdentifier }) {
    this.need('VIEW_CROP_V2_INFO_MGMT')
    return pestModels
      .find((model) => model.cropIdentifier === cropIdentifier)
      .map(({ pestIdentifier }) => ({ pestIdentifier }))
  },

  setPestToStage({ propertyId, stageCode, pestList }) {
    // The crop comes from the stored set, not from the request, so the log can't name another one.
    const { _id, cropIdentifier, stages = [] } = changeableSet(this, propertyId)
    const held = stagePestsOf(_id)[stageCode]?.pestList ?? []
    // A pest that the stage already holds is accepted even if there is no model for it, so an old
    // list can be saved again.
    const areKnown = Array.isArray(pestList) && pestList.every((pest) => held.includes(pest) || pestModels.get(pest))
    if (!areKnown || !stages.some((stage) => stage.stageCode === stageCode)) this.fail(400, 'Please check the entries')
    const entry = { pestList: [...new Set(pestList)], lastUpdatedOn: new Date() }
    change(this, _id, cropIdentifier, stageCode, (before) => ({ ...before, [stageCode]: entry }))
  },

  deleteStagePestData({ propertyId, stageCode }) {
    const { _id, cropIdentifier } = changeableSet(this, propertyId)
    if (!stagePestsOf(_id)[stageCode]) this.fail(404, 'This stage has no list any more.')
    // Drops the key of the stage itself, so that no empty list stays behind.
    change(this, _id, cropIdentifier, stageCode, ({ [stageCode]: _gone, ...others }) => others)
  },
}
