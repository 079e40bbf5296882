/*
 * Serves the spray recommendation files of a variety, both those for everybody and those for one
 * customer. The shared configuration functions do most of the work under the kind 'sprays'. A
 * customer's file goes through the same queue, but with a callback that files the result under
 * that customer.
 */
import type { SprayFileMethods } from '../../../src/features/crop-knowledge/sprays/backend'
import { addCustomerSprays, cropKinds, customers, customerSpraysOf, finishParses } from '../../world'
import type { Handlers } from '../handlers'
import { configurationFile, configurationMark, queueConfiguration } from './configurations'

const RIGHT = 'UPDATE_SPRAY_RECOMMENDATION_FRAMEWORK'

export const sprayFiles: Handlers<SprayFileMethods> = {
  checkSprayRecommendationExcelParserInProgress(of) {
    return configurationMark(this, 'sprays', of)
  },
  getSprayRecommendationExcelForVariety(of) {
    return configurationFile(this, 'sprays', of)
  },
  getCustomerSprayRecommendationExcelForVariety(of) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    // Comes before the listing because a customer's row is added by the callback of its parse.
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
    const { uploadInfo } = request
    // Without a customer the file would be taken for everybody's.
    if (uploadInfo.customerId === undefined) return queueConfiguration(this, RIGHT, 'sprays', request)
    this.need(RIGHT)
    // Only undefined means everybody: a customerId of null comes this far and fails as an unknown
    // customer.
    const customer = customers.get(uploadInfo.customerId) ?? this.fail(400, 'Choose the customer for whom the file is')
    // The name is taken from the stored customer, not from the request.
    queueConfiguration(this, RIGHT, 'sprays', request, (file) => addCustomerSprays(uploadInfo, customer.name, file))
  },
  setSprayRecommendationExcelParserInProgress() {
    this.need(RIGHT)
  },
}
