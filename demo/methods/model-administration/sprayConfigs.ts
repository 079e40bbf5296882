/*
 * Manages the spray configurations that staff upload as sheets for a pest model: listing,
 * switching, removing and queueing them. A sheet is queued under an id from `sprayParse`, by which
 * the parser detail call finds it while it runs, and `addSprayConfig` is handed over to deal with
 * its content. A configuration is meant either for a country or for a customer, and a missing
 * country marks the second kind.
 */
import type { ModelAdministrationMethods } from '../../../src/features/staff/model-administration/backend'
import type { Caller } from '../../protocol/caller'
import { layouts } from '../../uploads/layouts'
import { queueSheet } from '../../uploads/sheets'
import {
  addSprayConfig,
  finishParses,
  newestFirst,
  noteChange,
  pestModels,
  runningParse,
  sprayConfigs,
  sprayParse,
} from '../../world'
import type { Handlers } from '../handlers'

type Methods =
  | 'getPestDetails'
  | 'getPestSprayConfigList'
  | 'getCropV2SprayUploadParserDetail'
  | 'deactivateSprayConfig'
  | 'removeCropv2SprayConfig'
  | 'getCropV2CountryList'
  | 'queueCropV2SprayRecommendationExcelForParsing'
  | 'setCropV2SprayRecommendationExcelParserInProgress'

const COUNTRIES = ['INDIA', 'INDONESIA', 'KENYA', 'MEXICO', 'NEPAL', 'SOUTH AFRICA', 'SPAIN', 'SRI LANKA', 'VIETNAM']

const modelOf = (caller: Caller, id: unknown) =>
  pestModels.get(String(id)) ?? caller.fail(404, 'This model is no longer there.')

export const sprayAdministration: Handlers<Pick<ModelAdministrationMethods, Methods>> = {
  getPestDetails(of) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT', 'ADD_CROP_V2_INFO_MGMT')
    const { pestIdentifier, cropIdentifier } = modelOf(this, of.pestIdentifier)
    return { pestIdentifier, cropIdentifier }
  },

  getPestSprayConfigList({ pestIdentifier, customerList }) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT', 'ADD_CROP_V2_INFO_MGMT')
    // Comes before the search so that configurations it completes are already in the list.
    finishParses()
    // With `customerList` set, this finds rows without a country; without it, rows that have one.
    const found = sprayConfigs.find(
      ({ uploadInfo, country }) => uploadInfo.pestIdentifier === pestIdentifier && !country === !!customerList,
    )
    return newestFirst(found, ({ parsedOn }) => parsedOn)
  },

  getCropV2SprayUploadParserDetail({ pestIdentifier, customerList }) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT', 'ADD_CROP_V2_INFO_MGMT')
    const file = runningParse(sprayParse(pestIdentifier, !!customerList))
    return file && { uploadInfo: { uploadedByName: file.uploadedByName, fileName: file.fileName } }
  },

  deactivateSprayConfig({ configId, status }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    if (status !== 'ACTIVE' && status !== 'DEACTIVE') this.fail(400, 'Please check the entries')
    if (!sprayConfigs.update(configId, { status })) this.fail(404, 'This configuration is no longer there.')
  },

  removeCropv2SprayConfig({ uploadInfo }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    // The upload times are compared as numbers, because two Date objects for the same moment are
    // not equal under `===`.
    const [config] = sprayConfigs.find(
      ({ uploadInfo: own }) =>
        own.pestIdentifier === uploadInfo?.pestIdentifier &&
        own.fileName === uploadInfo.fileName &&
        Number(own.uploadedOn) === Number(uploadInfo.uploadedOn),
    )
    if (!config) return this.fail(404, 'This configuration is no longer there.')
    // Judged by the country in the stored row, so the one the client sends makes no difference.
    if (config.country === 'INDIA') this.fail(403, 'This configuration has to stay.')
    sprayConfigs.remove(config._id)
  },

  getCropV2CountryList({ queryName }) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'ADD_CROP_V2_INFO_MGMT')
    // Upper and lower case count: `IND` finds INDIA and INDONESIA, `ind` finds nothing, and an
    // empty name finds the whole list.
    return COUNTRIES.filter((name) => name.includes(String(queryName)))
  },

  /** Of what the client says only the choice counts: who, when and which crop the backend knows itself. */
  queueCropV2SprayRecommendationExcelForParsing({ awsResponse, uploadInfo }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    const { pestIdentifier } = modelOf(this, uploadInfo.pestIdentifier)
    const { country, customerId } = uploadInfo
    // The country wins when both are sent, and the customer is then dropped: a sheet has one kind
    // of target.
    const target = { pestIdentifier, ...(country === undefined ? { customerId } : { country: String(country) }) }
    const fileName = String(uploadInfo.fileName)
    // The id needs the same two facts as in `getCropV2SprayUploadParserDetail`, model and kind of
    // target, or the running sheet would not be found there.
    const place = sprayParse(pestIdentifier, country === undefined)
    const sent = { _id: place, stored: awsResponse, fileName, layout: layouts.modelSprays }
    // Queued before the log entry is made, so a file that makes this call throw is not logged as
    // uploaded.
    queueSheet(this, 'ADD_CROP_V2_INFO_MGMT', sent, addSprayConfig(target))
    const entity = { createdOn: new Date(), uploadInfo: { fileName, uploadedOn: new Date() } }
    noteChange(this, 'UPLOAD_CROP_V2_SPRAY_RECOM_FRAMEWORK', { _id: pestIdentifier }, { entity })
  },

  setCropV2SprayRecommendationExcelParserInProgress() {
    this.need('ADD_CROP_V2_INFO_MGMT')
  },
}
