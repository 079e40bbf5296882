/*
 * Takes workbooks that add or edit crops, add varieties or replace growth stages. A client first
 * asks for a lock, which already reads and checks the file, and then queues the same job with that
 * lock as its parserId. Both calls go through effectOf, which splits a job into what others may
 * see of it while it runs and the done callback that changes the world at its end. Jobs are kept
 * by place, so two actions that share a place also block each other.
 */
import { randomUUID } from 'node:crypto'
import type { CropV2StageRecord } from '../../../src/backend/records'
import type { CropFrameworkMethods, ParseAction, ParseJob } from '../../../src/features/staff/second-framework/backend'
import { isCropIdentifier, isVarietyIdentifier } from '../../../src/features/staff/second-framework/identifiers'
import type { Caller } from '../../protocol/caller'
import { layouts } from '../../uploads/layouts'
import { IS_BEING_READ, takeSheet } from '../../uploads/sheets'
import {
  addVariety,
  changeFlags,
  changeStages,
  changeWarmth,
  configurationsOf,
  cropConfigurations,
  cropKind,
  frameworkCrop,
  stageKey,
  takeConfiguration,
  type ConfigurationRow,
  type SheetRow,
  frameworkJobs,
} from '../../world'
import type { Handlers } from '../handlers'
import { changeableSet } from './changeableSet'

type Methods =
  | 'checkCropV2ParserInProgress'
  | 'setCropV2ParserInProgress'
  | 'queueCropV2ForParsing'
  | 'checkCropVarietyExistenceInV1'

/** One workbook of each kind is read at a time. */
const places: Record<ParseAction, string> = {
  ADD_NEW_CROP: 'crops',
  EDIT_CROP: 'crops',
  VARIETY_ADDITION: 'varieties',
  GROWTH_STAGES_UPDATE: 'stages',
}

/**
 * A blank cell becomes undefined, where Number alone would turn it into 0.
 */
const number = (text: string | undefined) => (text?.trim() ? Number(text) : undefined)

/** A stage without a code keeps the one that it had, and its pests with it. */
function codeIn({ STAGE_CODE = '', STAGE_NAME = '' }: SheetRow, { cropIdentifier, stages = [] }: ConfigurationRow) {
  const name = stageKey(STAGE_NAME.trim())
  const held = stages.find(({ stageName }) => stageName === name)?.stageCode
  // The code in the sheet wins, then the one held under the same name. Otherwise it is made from
  // crop and name: KIRVO_CROP_GRAPE and PEA_SIZE give GRAPE_PEA_SIZE.
  return stageKey(STAGE_CODE.trim()) || held || `${cropIdentifier.replace('KIRVO_CROP_', '')}_${name}`
}

const stageIn = (row: SheetRow, set: ConfigurationRow): CropV2StageRecord => ({
  stageName: stageKey(row.STAGE_NAME!.trim()),
  startDuration: number(row.START_DURATION),
  endDuration: number(row.END_DURATION),
  startGDD: Number(row.START_GDD),
  endGDD: Number(row.END_GDD),
  cropFactor: number(row.CROP_FACTOR),
  repeatGrowthStage: row.REPEAT_GROWTH_STAGE,
  repeatGrowthRatio: number(row.REPEAT_GROWTH_RATIO),
  stageCode: codeIn(row, set),
})

function stagesIn(caller: Caller, rows: SheetRow[], set: ConfigurationRow) {
  // Sorting comes first because the check below compares each stage only with the one before it.
  const stages = rows.map((row) => stageIn(row, set)).sort((a, b) => a.startGDD! - b.startGDD!)
  // A stage must end after it starts and may start where the former one ends: 0 to 400 and 400 to
  // 900 pass, 0 to 400 and 300 to 500 don't. The first stage is measured against 0.
  const wrong = stages.find(
    ({ startGDD, endGDD }, at) => startGDD! >= endGDD! || startGDD! < (stages[at - 1]?.endGDD ?? 0),
  )
  return wrong ? caller.fail(400, `The degree days of ${wrong.stageName} don’t fit those of the other stages.`) : stages
}

/** What a workbook brings once it is read. */
function effectOf(caller: Caller, { actionItem, uploadInfo, awsResponse, ...job }: ParseJob) {
  const { action } = actionItem
  const { file, rows } = takeSheet(caller, 'ADD_CROP_V2_INFO_MGMT', {
    _id: places[action],
    stored: awsResponse,
    fileName: uploadInfo.fileName,
    layout: action === 'GROWTH_STAGES_UPDATE' ? layouts.stages : layouts.varieties,
  })
  const { uploadedByName, fileName, uploadedOn, signedURL } = file
  const main = { mainRecord: true, uploadDetails: { signedURL } }
  const about = { uploadInfo: { uploadedByName, fileName, uploadedOn } }

  if (action === 'GROWTH_STAGES_UPDATE') {
    const set = changeableSet(caller, uploadInfo.propertyId)
    const { _id } = set
    // Only the stage that starts earliest carries the upload details for the whole list.
    const [first, ...others] = stagesIn(caller, rows, set)
    return {
      about: { ...about, propertyId: _id },
      done: () => changeStages(_id, [{ ...first, ...main }, ...others]),
    }
  }

  const { cropIdentifier = '', varietyIdentifier = '' } = uploadInfo
  if (!isCropIdentifier(cropIdentifier) || !isVarietyIdentifier(varietyIdentifier))
    caller.fail(400, 'Invalid identifier')
  if (action !== 'ADD_NEW_CROP' && !cropKind(cropIdentifier)) caller.fail(404, 'Unknown crop')
  // The variety is added first, because the rows are stored under the kind that this returns. The
  // upload details come last, since a new variety has no set to hold them until its rows are
  // taken.
  const done = () => {
    const kind = addVariety(cropIdentifier, varietyIdentifier, rows[0]!)
    // What is left in job are the fields beside the file and the action, such as season. Adding a
    // variety leaves the flags of its crop alone.
    if (action !== 'VARIETY_ADDITION') changeFlags(cropIdentifier, job)
    const differs = frameworkCrop(cropIdentifier)
    changeWarmth(() => {
      for (const row of rows) takeConfiguration(kind, varietyIdentifier, differs, row)
    })
    cropConfigurations.update(configurationsOf(varietyIdentifier)[0]!._id, main)
  }
  return { about: { ...about, cropIdentifier, varietyIdentifier }, done }
}

const placeOf = (caller: Caller, job: ParseJob) => places[job?.actionItem?.action] ?? caller.fail(400, 'Unknown action')

export const frameworkParses: Handlers<Pick<CropFrameworkMethods, Methods>> = {
  checkCropV2ParserInProgress(actions) {
    this.need('VIEW_CROP_V2_INFO_MGMT')
    const asked = Array.isArray(actions) ? actions : []
    // The first asked action whose place is busy decides the answer, and without one it is
    // undefined.
    return asked.flatMap((action) => frameworkJobs.running(places[action])?.about ?? [])[0]
  },

  /** Without a file the place is free again after half a minute. */
  setCropV2ParserInProgress(job) {
    const _id = placeOf(this, job)
    if (frameworkJobs.running(_id)) this.fail(409, IS_BEING_READ)
    // A wrong file is refused here, before there is a lock. The done callback is dropped, as
    // queueing reads the file again.
    const { about } = effectOf(this, job)
    const lock = randomUUID()
    frameworkJobs.start({ _id, about, lock })
    return lock
  },

  queueCropV2ForParsing(job) {
    const _id = placeOf(this, job)
    const running = frameworkJobs.running(_id)
    // A reading that is under way has no lock, and nothing may replace it. Without the first
    // check, its undefined lock would equal the missing parserId of another request.
    if (running && (!running.lock || running.lock !== job.actionItem.parserId)) this.fail(409, IS_BEING_READ)
    frameworkJobs.start({ _id, ...effectOf(this, job) })
  },

  checkCropVarietyExistenceInV1({ cropIdentifier, varietyIdentifier }, isAddition) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    const refuse = (reason: string) => ({ proceed: false, reason })
    if (!isCropIdentifier(cropIdentifier) || !isVarietyIdentifier(varietyIdentifier))
      return refuse('An identifier has only uppercase letters, digits and single underscores.')
    if (isAddition && !cropKind(cropIdentifier)) return refuse('This crop is not there.')
    return configurationsOf(varietyIdentifier).length
      ? refuse('This variety exists already.')
      : { proceed: true, reason: '' }
  },
}
