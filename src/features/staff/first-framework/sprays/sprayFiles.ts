import { call } from '@/backend'
import { hasAccess } from '@/session'
import type { PendingSheet, SheetInForce, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { PageInfo } from '../backend'
import {
  dialogTexts,
  requestOf,
  runningFile,
  type ConfigurationFile,
  type ConfigurationScope,
} from '../configurations/configurations'
import { keysAlone } from '../property/address'

const right = 'UPDATE_SPRAY_RECOMMENDATION_FRAMEWORK'
export const mayChangeSprays = () => hasAccess(right)

const endpoint = '/api/upload-smart-irrigation-configuration'
const pending = 'page_crop_variety_crop_planner_listing_card_parser_in_progress'

const course = {
  endpoint,
  right,
  check: async (scope) => runningFile(await call('checkSprayRecommendationExcelParserInProgress', scope)),
  queue: (sheet, scope) => call('queueSprayRecommendationExcelForParsing', requestOf(sheet, scope)),
  mark: (sheet, scope) => call('setSprayRecommendationExcelParserInProgress', requestOf(sheet, scope)),
} satisfies Partial<SpreadsheetKind<ConfigurationScope>>

/** The sprays of one set of properties. */
export const sprayFile: SpreadsheetKind<ConfigurationScope, ConfigurationFile> = {
  ...course,
  texts: { add: 'page_crop_variety_spray_rocmmendation_upload_properties', pending },
  dialog: {
    ...dialogTexts,
    mainTitle: 'page_crop_variety_upload_spray_rocmmendation_main_title',
    subTitle: 'page_crop_variety_spray_rocmmendation_upload_modal_sub_title',
  },
  inForce: async (scope) => (mayChangeSprays() ? call('getSprayRecommendationExcelForVariety', scope) : undefined),
}

/** The sprays of a crop wherever no set has its own. */
export const defaultSprayFile: SpreadsheetKind<ConfigurationScope, ConfigurationFile> = {
  ...course,
  texts: { add: 'page_crop_variety_spray_recommendation_properties_manage_properties', pending },
  dialog: {
    ...dialogTexts,
    mainTitle: 'page_crop_variety_upload_spray_recommendation_main_title',
    subTitle: 'page_crop_variety_spray_recommendation_upload_modal_sub_title',
    browseFileTitle: 'page_crop_variety_spray_recommendation_upload_modal_browse_file',
    inProgressTitle: 'page_crop_variety_spray_recommendation_upload_modal_in_progress',
    confirmTitle: 'page_crop_variety_spray_recommendation_upload_modal_process_button',
  },
  inForce: (scope) => call('getSprayRecommendationExcelForVariety', scope),
}

type RunningFile = PendingSheet & { uploadedOn?: Date }

/** The sprays of one customer. Without a choice the server refuses the file: it would be everybody's. */
export const customerSprayFile: SpreadsheetKind<PageInfo, SheetInForce, RunningFile, { customerId: string }> = {
  ...course,
  texts: { add: '+ Upload Customer Config', pending: 'Configurations Under Process' },
  dialog: { subTitle: 'Upload config file for customer' },
  keepsDialog: true,
  async check(scope) {
    const mark = await call('checkSprayRecommendationExcelParserInProgress', keysAlone(scope))
    return mark?.uploadInfo?.fileName ? mark.uploadInfo : undefined
  },
}
