/*
 * Describes three irrigation spreadsheets in the form the upload screens share: where to send the
 * file, which right it takes, and how to check, fetch, queue and mark it. The two configurations
 * go through requestOf and runningFile with their scope, while the texts have no scope and pass
 * the sheet on as it is.
 */
import { call } from '@/backend'
import { hasAccess } from '@/session'
import type { SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import {
  requestOf,
  runningFile,
  type ConfigurationFile,
  type ConfigurationScope,
} from '../configurations/configurations'

const right = 'UPDATE_IRRIGATION_FRAMEWORK'
const endpoint = '/api/upload-smart-irrigation-configuration'

export const irrigationFile: SpreadsheetKind<ConfigurationScope, ConfigurationFile> = {
  endpoint,
  right,
  check: async (scope) => runningFile(await call('checkSmartIrrigationConfigurationParserInProgress', scope)),
  inForce: (scope) => call('getSmartIrrigationConfigurationForVariety', scope),
  queue: (sheet, scope) => call('queueSmartIrrigationConfigurationForParsing', requestOf(sheet, scope)),
  mark: (sheet, scope) => call('setSmartIrrigationConfigurationParserInProgress', requestOf(sheet, scope)),
}

/** For plots whose soil moisture is measured. */
export const soilMoistureFile: SpreadsheetKind<ConfigurationScope, ConfigurationFile> = {
  endpoint,
  right,
  check: async (scope) => runningFile(await call('checkSmartIrrigationConfigurationForSMParserInProgress', scope)),
  // Without the right no call is made and the result is undefined, the same as when no file is in
  // force.
  inForce: async (scope) =>
    hasAccess(right) ? call('getSmartIrrigationConfigurationForSMForVariety', scope) : undefined,
  queue: (sheet, scope) => call('queueSmartIrrigationConfigurationForSMForParsing', requestOf(sheet, scope)),
  mark: (sheet, scope) => call('setSmartIrrigationConfigurationParserForSMInProgress', requestOf(sheet, scope)),
}

/** The texts of the advice, in every language. */
export const irrigationTextsFile: SpreadsheetKind<undefined, ConfigurationFile> = {
  endpoint: '/api/upload-smart-irrigation-localization',
  right,
  async check() {
    const mark = await call('checkSmartIrrigationLocalizationParserInProgress')
    // A mark without details must still count as running, so it becomes true: { uploadInfo: {
    // fileName: 'a.xlsx' } } gives the inner object, {} gives true, and no mark stays undefined.
    return mark && (mark.uploadInfo ?? true)
  },
  async inForce() {
    const file = hasAccess(right) && (await call('getSmartIrrigationLocalizationFile'))
    // The record names its uploader `user`, where the shared file type has uploadedByName. Without
    // the right, file is false and passes through unspread.
    return file && { ...file, uploadedByName: file.user }
  },
  queue: (sheet) => call('queueSmartIrrigationLocalizationForParsing', sheet),
  mark: (sheet) => call('setSmartIrrigationLocalizationParserInProgress', sheet),
}
