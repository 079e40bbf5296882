/*
 * Lists, shows, removes and queues the planner versions of a set of properties. An upload runs
 * under an id derived from the set, and the callback from `addPlanner` ties its result to that
 * set. The list then finds the versions by the same set id.
 */
import type { PlannerFileMethods } from '../../../src/features/staff/first-framework/planner/backend'
import { layouts } from '../../uploads/layouts'
import { queueSheet } from '../../uploads/sheets'
import {
  addPlanner,
  finishParses,
  newestFirst,
  plannerParse,
  plannerTexts,
  plannerVersions,
  propertySets,
  runningParse,
} from '../../world'
import type { Handlers } from '../handlers'

export const plannerFiles: Handlers<PlannerFileMethods> = {
  getParsedCropPlannersForVariety({ cropPropertyId }) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    // Has to come before the lookup, so that a version added by a parse that is now over is
    // already in the list.
    finishParses()
    const versions = plannerVersions.find(({ set }) => set === cropPropertyId)
    return newestFirst(versions, ({ uploadedOn }) => uploadedOn).map(({ _id, uploadedOn, updatedViaCopy }) => ({
      _id,
      uploadedOn,
      ...(updatedViaCopy && { updatedViaCopy }),
    }))
  },

  getCropPlannerDetailsById(id, language) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const version = plannerVersions.get(id) ?? this.fail(404, 'This version is no longer there.')
    return { planner: version.rows, locale: plannerTexts(language, true) }
  },

  deleteCropPlannerById(id) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    // Checked before removal, so deleting the same version twice ends in a 404, not in a second
    // true.
    if (!plannerVersions.get(id)) this.fail(404, 'This version is no longer there.')
    plannerVersions.remove(id)
    return true
  },

  checkCropPlannerParserInProgress({ cropPropertyId }) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const file = runningParse(plannerParse(cropPropertyId))
    return file && { plannerInfo: file }
  },

  queueCropPlannerForParsing({ awsResponse, plannerInfo }) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    // A request without plannerInfo looks up the text 'undefined' and ends here, so the next line
    // can take plannerInfo apart.
    const set = propertySets.get(String(plannerInfo?.cropPropertyId)) ?? this.fail(404, 'Unknown set of properties')
    const { fileName } = plannerInfo
    const sent = { _id: plannerParse(set._id), stored: awsResponse, fileName, layout: layouts.planner }
    queueSheet(this, 'ADD_INFORMATION_MANAGEMENT', sent, addPlanner(set._id))
  },

  setCropPlannerParserInProgress() {
    this.need('ADD_INFORMATION_MANAGEMENT')
  },
}
