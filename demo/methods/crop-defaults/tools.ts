/*
 * Answers the staff calls around two stores: the last run of each crop's pest models, and the
 * framework texts spreadsheet that is read in the background. The trigger writes a run that both
 * the listing and its own lock check read back. Queueing, progress and listing meet only in the
 * FRAMEWORK_TEXTS key, so all three have to use the same one. Handlers check the caller through
 * `this` before they answer.
 */
import type { CropSettingsMethods } from '../../../src/features/staff/crop-defaults/backend'
import { isLocked } from '../../../src/features/staff/crop-defaults/pests/lock'
import { layouts } from '../../uploads/layouts'
import { queueSheet } from '../../uploads/sheets'
import {
  cropKind,
  cropKinds,
  cropTexts,
  fileInForce,
  FRAMEWORK_TEXTS,
  noteChange,
  pestModelRuns,
  runningParse,
} from '../../world'
import type { Handlers } from '../handlers'

type Methods =
  | 'getCropWiseTriggeredData'
  | 'triggerPestModel'
  | 'checkCropV2LocalizationParserInProgress'
  | 'cropV2LocalizationListing'
  | 'queueCropV2LocalizationForParsing'
  | 'setCropV2LocalizationParserInProgress'
  | 'queueCropV2LocalizationMissingKeyValues'

const READERS = ['VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT'] as const

export const cropTools: Handlers<Pick<CropSettingsMethods, Methods>> = {
  getCropWiseTriggeredData() {
    this.signedIn()
    const cropWiseTriggeredData = cropKinds.all().map(({ identifier }) => {
      const triggeredOn = pestModelRuns.get(identifier)?.triggeredOn
      // A crop whose models have not run gets no triggeredOn key at all, since spreading undefined
      // adds nothing.
      return { cropIdentifier: identifier, ...(triggeredOn && { triggeredOn }) }
    })
    return { cropWiseTriggeredData, updatedLocale: cropTexts() }
  },
  triggerPestModel({ cropIdentifier }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    const { identifier: _id, crop: cropName } = cropKind(cropIdentifier) ?? this.fail(404, 'Unknown crop')
    // Has to come before the insert: the new run's own date would otherwise count as a run within
    // the last hour and refuse the call.
    if (isLocked(pestModelRuns.get(_id)?.triggeredOn)) this.fail(409, 'These models have run within the last hour.')
    pestModelRuns.insert({ _id, triggeredOn: new Date() })
    noteChange(this, 'CROP_V2_MANUAL_TRIGGER_PEST_MODEL', { _id }, { flag: 'started', cropDetails: { cropName } })
  },

  checkCropV2LocalizationParserInProgress() {
    this.signedIn()
    return !!runningParse(FRAMEWORK_TEXTS)
  },
  /** Others than staff hear neither who sent the file nor where it lies. */
  cropV2LocalizationListing() {
    this.signedIn()
    // A caller without the right and a framework without a file both end in the same empty answer,
    // so the client cannot tell them apart.
    const uploadInfo = this.may(...READERS) && fileInForce(FRAMEWORK_TEXTS)
    if (!uploadInfo) return {}
    const { fileName, uploadedByName, email, uploadedOn, signedURL } = uploadInfo
    return { uploadInfo: { fileName, uploadedByName, email, uploadedOn, signedURL } }
  },
  queueCropV2LocalizationForParsing({ awsResponse, uploadInfo }) {
    queueSheet(this, 'ADD_CROP_V2_INFO_MGMT', {
      _id: FRAMEWORK_TEXTS,
      stored: awsResponse,
      fileName: uploadInfo?.fileName,
      layout: layouts.texts,
    })
  },
  setCropV2LocalizationParserInProgress() {
    this.need('ADD_CROP_V2_INFO_MGMT')
  },
  queueCropV2LocalizationMissingKeyValues() {
    this.need(...READERS)
  },
}
