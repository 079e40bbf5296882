/*
 * Shows the planner of a property set and takes a new one from a workbook. Claiming the place and
 * queueing the file both start with takePlanner, which checks the set, the lock and the workbook.
 * The claim starts a job that only holds the lock, while queueing starts one under the same id
 * that stores the rows when it is done.
 */
import type { CropFrameworkMethods, PlannerParseJob } from '../../../src/features/staff/second-framework/backend'
import type { Caller } from '../../protocol/caller'
import { layouts } from '../../uploads/layouts'
import { IS_BEING_READ, takeSheet } from '../../uploads/sheets'
import {
  addFrameworkPlanner,
  cropTexts,
  frameworkPlanners,
  LANGUAGES,
  noteChange,
  plannerTexts,
  frameworkJobs,
} from '../../world'
import type { Handlers } from '../handlers'
import { changeableSet } from './changeableSet'

type Methods =
  | 'getCropV2Planners'
  | 'checkCropV2PlannerParserInProgress'
  | 'setCropV2PlannerParserInProgress'
  | 'queueCropV2PlannerForParsing'

const jobId = (propertyId: unknown) => `planner/${String(propertyId)}`

function takePlanner(caller: Caller, { awsResponse, uploadInfo }: PlannerParseJob) {
  const { _id } = changeableSet(caller, uploadInfo?.propertyId)
  const running = frameworkJobs.running(jobId(_id))
  // The lock is the id of the user who claimed the place. A queued reading has no lock, so it
  // turns away everyone, including the user who sent it.
  if (running && running.lock !== caller.userId) caller.fail(409, IS_BEING_READ)
  const { file, rows } = takeSheet(caller, 'ADD_CROP_V2_INFO_MGMT', {
    _id,
    stored: awsResponse,
    fileName: uploadInfo.fileName,
    layout: layouts.frameworkPlanner,
  })
  const { uploadedByName, fileName, uploadedOn } = file
  // The about part is what others see while the job runs, so it leaves out the signed address and
  // the rows.
  return { _id, file, rows, about: { propertyId: _id, uploadInfo: { uploadedByName, fileName, uploadedOn } } }
}

export const frameworkPlannerFiles: Handlers<Pick<CropFrameworkMethods, Methods>> = {
  getCropV2Planners({ cropPropertyId }) {
    this.need('VIEW_CROP_V2_INFO_MGMT')
    frameworkJobs.finish()
    const planner = frameworkPlanners.get(String(cropPropertyId))
    // A set without a planner is an ordinary answer here, not an error.
    if (!planner) return { plannerAvailable: false }
    const { fileName, uploadedByName, uploadedOn, signedURL } = planner.file
    return {
      plannerAvailable: true,
      data: { planner: planner.rows, uploadInfo: { fileName, uploadedByName, uploadedOn } },
      signedUrl: signedURL,
      updatedLocale: [...cropTexts(), ...LANGUAGES.map((_id) => ({ _id, lang: plannerTexts(_id, true) }))],
    }
  },

  checkCropV2PlannerParserInProgress({ propertyId }) {
    this.need('VIEW_CROP_V2_INFO_MGMT')
    // Gives undefined when nothing is being read for this set.
    return frameworkJobs.running(jobId(propertyId))?.about
  },

  /** Who holds the place may take it again; without a file it is free after a minute. */
  setCropV2PlannerParserInProgress(job) {
    const { _id, about } = takePlanner(this, job)
    frameworkJobs.start({ _id: jobId(_id), about, lock: this.userId })
  },

  queueCropV2PlannerForParsing(job) {
    const { _id, about, file, rows } = takePlanner(this, job)
    // The rows were read and checked above, so a wrong workbook fails in this call and not later
    // in the job.
    frameworkJobs.start({ _id: jobId(_id), about, done: () => addFrameworkPlanner(_id, file, rows) })
    const { fileName, uploadedOn } = file
    // The log entry is written on queueing, before the planner itself is stored.
    noteChange(
      this,
      'UPLOAD_CROP_V2_PLANNER',
      { _id },
      { entity: { createdOn: new Date(), uploadInfo: { fileName, uploadedOn } } },
    )
  },
}
