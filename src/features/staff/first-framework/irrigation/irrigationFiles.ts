import { call } from '@/backend'
import { hasAccess } from '@/session'
import type { SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import {
  dialogTexts,
  requestOf,
  runningFile,
  type ConfigurationFile,
  type ConfigurationScope,
} from '../configurations/configurations'

const right = 'UPDATE_IRRIGATION_FRAMEWORK'

const shared = {
  endpoint: '/api/upload-smart-irrigation-configuration',
  right,
  texts: {
    add: 'page_crop_variety_irrigation_framework_properties_manage_properties',
    pending: 'page_crop_variety_crop_planner_listing_card_parser_in_progress',
  },
} as const

export const irrigationFile: SpreadsheetKind<ConfigurationScope, ConfigurationFile> = {
  ...shared,
  dialog: { ...dialogTexts, mainTitle: 'page_crop_variety_upload_irrigation_properties_main_title' },
  check: async (scope) => runningFile(await call('checkSmartIrrigationConfigurationParserInProgress', scope)),
  inForce: (scope) => call('getSmartIrrigationConfigurationForVariety', scope),
  queue: (sheet, scope) => call('queueSmartIrrigationConfigurationForParsing', requestOf(sheet, scope)),
  mark: (sheet, scope) => call('setSmartIrrigationConfigurationParserInProgress', requestOf(sheet, scope)),
}

/** For plots whose soil moisture is measured. */
export const soilMoistureFile: SpreadsheetKind<ConfigurationScope, ConfigurationFile> = {
  ...shared,
  dialog: { ...dialogTexts, mainTitle: 'page_crop_variety_upload_irrigation_properties_for_sm_main_title' },
  check: async (scope) => runningFile(await call('checkSmartIrrigationConfigurationForSMParserInProgress', scope)),
  inForce: async (scope) =>
    hasAccess(right) ? call('getSmartIrrigationConfigurationForSMForVariety', scope) : undefined,
  queue: (sheet, scope) => call('queueSmartIrrigationConfigurationForSMForParsing', requestOf(sheet, scope)),
  mark: (sheet, scope) => call('setSmartIrrigationConfigurationParserForSMInProgress', requestOf(sheet, scope)),
}

/** The texts of the advice, in every language. */
export const irrigationTextsFile: SpreadsheetKind<undefined, ConfigurationFile> = {
  endpoint: '/api/upload-smart-irrigation-localization',
  right,
  texts: {
    add: 'page_crop_variety_irrigation_framework_localization_upload_label',
    pending: 'page_crop_variety_smart_irrigation_localization_parser_in_progress',
  },
  dialog: {
    ...dialogTexts,
    mainTitle: 'page_crop_variety_upload_irrigation_localization_main_title',
    subTitle: 'page_crop_variety_smart_irrigation_localization_upload_modal_sub_title',
  },
  async check() {
    const mark = await call('checkSmartIrrigationLocalizationParserInProgress')
    return mark && (mark.uploadInfo ?? true)
  },
  async inForce() {
    const file = hasAccess(right) && (await call('getSmartIrrigationLocalizationFile'))
    return file && { ...file, uploadedByName: file.user }
  },
  queue: (sheet) => call('queueSmartIrrigationLocalizationForParsing', sheet),
  mark: (sheet) => call('setSmartIrrigationLocalizationParserInProgress', sheet),
}
