/*
 * Handles the spray sheets: their progress, the files in force, those made for one customer, and
 * new uploads. Marks, files and queueing go through the helpers shared by configurations, under
 * the name 'sprays'. An upload takes one of two ways, by whether it names a customer, and both end
 * in an entry in the log.
 */
import type { SprayFileMethods } from '../../../src/features/staff/first-framework/sprays/backend'
import {
  addCustomerSprays,
  climaticZones,
  cropKind,
  cropKinds,
  cropSeasons,
  customers,
  customerSpraysOf,
  finishParses,
  noteChange,
} from '../../world'
import type { Handlers } from '../handlers'
import { configurationFile, configurationMark, queueConfiguration } from './configurations'

type Upload = Parameters<SprayFileMethods['queueSprayRecommendationExcelForParsing']>[0]['uploadInfo']

const RIGHT = 'UPDATE_SPRAY_RECOMMENDATION_FRAMEWORK'

/** The log tells for what the file is. */
function namesOf({ cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId, fileName }: Upload) {
  const kind = cropKind(cropIdentifier)
  const season = cropSeasons.get(seasonId)
  // The empty object stands in when season or age is unknown, and leaves `min` undefined;
  // `ageName` then stays undefined as well. With a min of 3 and a max of 5 the log says '3 to 5
  // years', and with noUpperCap '3 years and more'.
  const { min, max, noUpperCap } = season?.ages.find(({ _id }) => _id === ageId)?.range ?? {}
  const now = new Date()
  return {
    createdOn: now,
    cropName: kind?.crop,
    varietyName: kind?.varieties.find(({ identifier }) => identifier === varietyIdentifier)?.variety,
    seasonName: season?.name,
    ageName: min === undefined ? undefined : noUpperCap ? `${min} years and more` : `${min} to ${max} years`,
    climaticZoneName: climaticZones.get(climaticZoneId)?.name,
    uploadInfo: { fileName: String(fileName), uploadedOn: now },
  }
}

export const sprayFiles: Handlers<SprayFileMethods> = {
  checkSprayRecommendationExcelParserInProgress(of) {
    // No right is checked here: the caller goes along to the helper.
    return configurationMark(this, 'sprays', of)
  },
  getSprayRecommendationExcelForVariety(of) {
    return configurationFile(this, 'sprays', of)
  },
  getCustomerSprayRecommendationExcelForVariety(of) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    // Comes before the list is read, so that files whose parse is now over are in it.
    finishParses()
    return customerSpraysOf(of).map(({ _id, fileName, customer, uploadedByName, uploadedOn, signedURL }) => ({
      _id,
      fileName,
      customer,
      uploadedByName,
      uploadedOn,
      signedURL,
    }))
  },
  getCropListForDefaultSprayRecomUpload() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return cropKinds.all().map(({ identifier, crop }) => ({ identifier, crop }))
  },

  queueSprayRecommendationExcelForParsing(request) {
    // Only an undefined customerId means a file for everybody. Null or an unknown id goes the
    // other way and is refused with a 400.
    const { uploadInfo } = request
    // Without a customer the file would be taken for everybody's.
    if (uploadInfo.customerId === undefined) queueConfiguration(this, RIGHT, 'sprays', request)
    else {
      // Asked before the customer is looked up, so a caller without the right does not learn which
      // ids exist.
      this.need(RIGHT)
      const customer =
        customers.get(uploadInfo.customerId) ?? this.fail(400, 'Choose the customer for whom the file is')
      queueConfiguration(this, RIGHT, 'sprays', request, (file) => addCustomerSprays(uploadInfo, customer, file))
    }
    // Reached only when queueing did not throw, so a refused file leaves no entry.
    noteChange(
      this,
      'UPLOAD_SPRAY_RECOM_FRAMEWORK',
      { _id: uploadInfo.cropIdentifier },
      { entity: namesOf(uploadInfo) },
    )
  },
  setSprayRecommendationExcelParserInProgress() {
    this.need(RIGHT)
  },
}
