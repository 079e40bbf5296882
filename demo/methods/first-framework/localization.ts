/*
 * Serves two sheets of texts, the planner's and the sprays', through the same helpers, which
 * differ only in the id they are given. The handlers pass `this` on as the caller, and the helper
 * checks the right before it looks up the file in force or a running parse. Reading asks for the
 * view right, sending for the add right.
 */
import type { StoredFile } from '../../../src/backend/uploads'
import type { KnowledgeTextsMethods } from '../../../src/features/staff/first-framework/localization/backend'
import type { Caller } from '../../protocol/caller'
import { layouts } from '../../uploads/layouts'
import { queueSheet } from '../../uploads/sheets'
import { fileInForce, PLANNER_TEXTS, runningParse, SPRAY_TEXTS } from '../../world'
import type { Handlers } from '../handlers'

function listing(caller: Caller, id: string) {
  caller.need('VIEW_INFORMATION_MANAGEMENT')
  const file = fileInForce(id)
  // Without a file in force the falsy result goes back as it is, so the page never gets a record
  // with empty fields.
  return file && { createdOn: file.uploadedOn, signedURL: file.signedURL }
}

function check(caller: Caller, id: string) {
  caller.need('VIEW_INFORMATION_MANAGEMENT')
  const localeInfo = runningParse(id)
  return localeInfo && { localeInfo }
}

const queueTexts = (caller: Caller, _id: string, stored: StoredFile, fileName?: string) =>
  queueSheet(caller, 'ADD_INFORMATION_MANAGEMENT', { _id, stored, fileName, layout: layouts.texts })

export const knowledgeTexts: Handlers<KnowledgeTextsMethods> = {
  cropPlannerLocalizationListing() {
    return listing(this, PLANNER_TEXTS)
  },
  checkLocalizationParserInProgress() {
    return check(this, PLANNER_TEXTS)
  },
  queueCropPlannerLocalizationForParsing({ awsResponse, localeInfo }) {
    queueTexts(this, PLANNER_TEXTS, awsResponse, localeInfo?.fileName)
  },
  setCropPlannerLocalizationParserInProgress() {
    // Nothing beyond this check of the right happens here.
    this.need('ADD_INFORMATION_MANAGEMENT')
  },

  sprayRecomLocalizationListing() {
    return listing(this, SPRAY_TEXTS)
  },
  checkSprayRecomLocalizationParserInProgress() {
    return check(this, SPRAY_TEXTS)
  },
  queueSprayRecomLocalizationForParsing({ awsResponse, localeInfo }) {
    queueTexts(this, SPRAY_TEXTS, awsResponse, localeInfo?.fileName)
  },
  setSprayRecomLocalizationParserInProgress() {
    this.need('ADD_INFORMATION_MANAGEMENT')
  },
}
