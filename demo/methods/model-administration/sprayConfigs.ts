import { randomUUID } from 'node:crypto'
import type {
  ModelAdministrationMethods,
  SprayConfigRecord,
  SprayUploadRecord,
} from '../../../src/features/model-administration/backend'
import type { Caller } from '../../protocol/caller'
import { storedFile } from '../../uploads/store'
import { customers, MINUTE, noteChange, parseId, pestModels, sprayConfigs, sprayParses } from '../../world'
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
  pestModels.find(({ pestIdentifier }) => pestIdentifier === id)[0] ??
  caller.fail(404, 'This model is no longer there.')

/** What has been read by now becomes a configuration in place of the one before. */
function finishParses() {
  for (const { _id, config } of sprayParses.find(({ until }) => until <= Date.now())) {
    sprayParses.remove(_id)
    const { pestIdentifier, country, customerId } = config.uploadInfo
    const before = sprayConfigs.find(
      ({ uploadInfo: own }) =>
        own.pestIdentifier === pestIdentifier && own.country === country && own.customerId === customerId,
    )
    for (const old of before) sprayConfigs.remove(old._id)
    sprayConfigs.insert({ ...config, parsedOn: new Date() })
    const [model] = pestModels.find((row) => row.pestIdentifier === pestIdentifier)
    if (model && country) pestModels.update(model._id, { genericSprayUploaded: true })
  }
}

/** Of what the client says only the choice counts: who, when and which crop the backend knows itself. */
function configOf(caller: Caller, { awsResponse, uploadInfo }: SprayUploadRecord): SprayConfigRecord {
  const user = caller.need('ADD_CROP_V2_INFO_MGMT')
  const { pestIdentifier, cropIdentifier } = modelOf(caller, uploadInfo.pestIdentifier)
  if (!storedFile(awsResponse?.Location ?? '')?.length) caller.fail(400, 'upload_failed')
  const { customerId, country } = uploadInfo
  const customer = customers.get(customerId)
  return {
    _id: randomUUID(),
    status: 'ACTIVE',
    country,
    customer: country === undefined ? (customer ? [{ _id: customer._id, name: customer.name }] : []) : undefined,
    parsedOn: new Date(),
    uploadInfo: {
      uploadedOn: new Date(),
      cropIdentifier,
      uploadedBy: user._id,
      uploadedByName: user.profile?.name,
      pestIdentifier,
      ...(country === undefined ? { customerId } : { country: String(country) }),
      fileName: String(uploadInfo.fileName),
      awsResponse: { Location: awsResponse.Location },
    },
  }
}

export const sprayAdministration: Handlers<Pick<ModelAdministrationMethods, Methods>> = {
  getPestDetails(of) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT', 'ADD_CROP_V2_INFO_MGMT')
    const { pestIdentifier, cropIdentifier } = modelOf(this, of.pestIdentifier)
    return { pestIdentifier, cropIdentifier }
  },

  getPestSprayConfigList({ pestIdentifier, customerList }) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT', 'ADD_CROP_V2_INFO_MGMT')
    finishParses()
    return sprayConfigs
      .find(({ uploadInfo, country }) => uploadInfo.pestIdentifier === pestIdentifier && !country === !!customerList)
      .sort((a, b) => Number(b.parsedOn) - Number(a.parsedOn))
  },

  getCropV2SprayUploadParserDetail({ pestIdentifier, customerList }) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT', 'ADD_CROP_V2_INFO_MGMT')
    finishParses()
    const running = sprayParses.get(parseId(pestIdentifier, !!customerList))
    if (!running) return undefined
    const { uploadedByName, fileName } = running.config.uploadInfo
    return { uploadInfo: { uploadedByName, fileName } }
  },

  deactivateSprayConfig({ configId, status }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    if (status !== 'ACTIVE' && status !== 'DEACTIVE') this.fail(400, 'Please check the entries')
    if (!sprayConfigs.update(configId, { status })) this.fail(404, 'This configuration is no longer there.')
  },

  removeCropv2SprayConfig({ uploadInfo }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    const [config] = sprayConfigs.find(
      ({ uploadInfo: own }) =>
        own.pestIdentifier === uploadInfo?.pestIdentifier &&
        own.fileName === uploadInfo.fileName &&
        Number(own.uploadedOn) === Number(uploadInfo.uploadedOn),
    )
    if (!config) return this.fail(404, 'This configuration is no longer there.')
    if (config.country === 'INDIA') this.fail(403, 'This configuration has to stay.')
    sprayConfigs.remove(config._id)
  },

  getCropV2CountryList({ queryName }) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'ADD_CROP_V2_INFO_MGMT')
    return COUNTRIES.filter((name) => name.includes(String(queryName)))
  },

  /** A file is read in half a minute. */
  queueCropV2SprayRecommendationExcelForParsing(upload) {
    const config = configOf(this, upload)
    const _id = parseId(config.uploadInfo.pestIdentifier, config.country === undefined)
    finishParses()
    if (sprayParses.get(_id)) this.fail(409, 'Another file is being read.')
    sprayParses.insert({ _id, until: Date.now() + MINUTE / 2, config })
    const { pestIdentifier, fileName, uploadedOn } = config.uploadInfo
    const entity = { createdOn: new Date(), uploadInfo: { fileName, uploadedOn } }
    noteChange(this, 'UPLOAD_CROP_V2_SPRAY_RECOM_FRAMEWORK', { _id: pestIdentifier }, { entity })
  },

  setCropV2SprayRecommendationExcelParserInProgress() {
    this.need('ADD_CROP_V2_INFO_MGMT')
  },
}
