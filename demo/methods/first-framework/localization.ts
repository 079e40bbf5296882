import type { KnowledgeTextsMethods } from '../../../src/features/staff/first-framework/localization/backend'
import type { Caller } from '../../protocol/caller'
import { fileInForce, PLANNER_TEXTS, runningParse, SPRAY_TEXTS } from '../../world'
import type { Handlers } from '../handlers'
import { queueSheet } from './sheets'

function listing(caller: Caller, id: string) {
  caller.need('VIEW_INFORMATION_MANAGEMENT')
  const file = fileInForce(id)
  return file && { createdOn: file.uploadedOn, signedURL: file.signedURL }
}

function check(caller: Caller, id: string) {
  caller.need('VIEW_INFORMATION_MANAGEMENT')
  const localeInfo = runningParse(id)
  return localeInfo && { localeInfo }
}

export const knowledgeTexts: Handlers<KnowledgeTextsMethods> = {
  cropPlannerLocalizationListing() {
    return listing(this, PLANNER_TEXTS)
  },
  checkLocalizationParserInProgress() {
    return check(this, PLANNER_TEXTS)
  },
  queueCropPlannerLocalizationForParsing({ awsResponse, localeInfo }) {
    queueSheet(this, 'ADD_INFORMATION_MANAGEMENT', PLANNER_TEXTS, awsResponse, localeInfo?.fileName)
  },
  setCropPlannerLocalizationParserInProgress() {
    this.need('ADD_INFORMATION_MANAGEMENT')
  },

  sprayRecomLocalizationListing() {
    return listing(this, SPRAY_TEXTS)
  },
  checkSprayRecomLocalizationParserInProgress() {
    return check(this, SPRAY_TEXTS)
  },
  queueSprayRecomLocalizationForParsing({ awsResponse, localeInfo }) {
    queueSheet(this, 'ADD_INFORMATION_MANAGEMENT', SPRAY_TEXTS, awsResponse, localeInfo?.fileName)
  },
  setSprayRecomLocalizationParserInProgress() {
    this.need('ADD_INFORMATION_MANAGEMENT')
  },
}
