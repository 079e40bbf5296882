/*
 * Copies the main properties, stages, stage pests and, if wanted, the planner of one property set
 * onto others of the same crop. The request is checked in full at once, but the writing waits in
 * the done callback of a job named after the crop. While that job runs, changeableSet refuses the
 * sets of this crop, and so a second copy as well.
 */
import type { CropFrameworkMethods } from '../../../src/features/staff/second-framework/backend'
import {
  changeStagePests,
  changeStages,
  changeWarmth,
  cropConfigurations,
  frameworkPlanners,
  MINUTE,
  stagePestsOf,
  type ConfigurationRow,
  frameworkJobs,
} from '../../world'
import type { Handlers } from '../handlers'
import { changeableSet } from './changeableSet'

function copySet(from: ConfigurationRow, to: string, copyPlanner: boolean, copiedBy: string) {
  // The clone keeps source and targets from sharing nested objects, and a source without stages
  // empties those of the target.
  const { mainProperties, stages = [] } = structuredClone(from)
  const copyDetails = { copyFromPropertyId: from._id, copiedOn: new Date(), copiedBy }
  changeWarmth(() => cropConfigurations.update(to, { mainProperties, copyDetails }))
  changeStages(to, stages)
  changeStagePests(to, structuredClone(stagePestsOf(from._id)))
  const planner = frameworkPlanners.get(from._id)
  if (copyPlanner && planner) frameworkPlanners.insert({ ...planner, _id: to, isOfStaff: true })
}

export const frameworkCopies: Handlers<Pick<CropFrameworkMethods, 'isCopyInProgress' | 'copyV2VarietyProperties'>> = {
  isCopyInProgress(crop) {
    this.need('VIEW_CROP_V2_INFO_MGMT')
    return !!frameworkJobs.running(`copy/${crop}`)
  },

  /** Takes a few seconds; until then nobody changes anything of the crop. */
  copyV2VarietyProperties({ copyFrom, copyToArray, copyPlanner }) {
    const source = changeableSet(this, copyFrom)
    const targets = Array.isArray(copyToArray) ? copyToArray.map((id) => changeableSet(this, id)) : []
    const areOfCrop = targets.every(
      ({ _id, cropIdentifier }) => cropIdentifier === source.cropIdentifier && _id !== source._id,
    )
    // An empty list passes every, so a request without targets needs the check of its length.
    if (!targets.length || !areOfCrop) this.fail(400, 'Please check the entries')
    const user = this.signedIn()._id
    const done = () => targets.forEach(({ _id }) => copySet(source, _id, copyPlanner === true, user))
    frameworkJobs.start({ _id: `copy/${source.cropIdentifier}`, done }, MINUTE / 10)
  },
}
