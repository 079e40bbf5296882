import { call } from '@/backend'
import type { SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { PageInfo } from '../backend'
import type { PlannerUploadRecord } from './backend'

const recordOf = ({ uploadInfo }: SheetToRead, pageInfo: PageInfo): PlannerUploadRecord => ({
  ...pageInfo,
  ...uploadInfo,
})

/** A planner of one set of properties. */
export const plannerFile: SpreadsheetKind<PageInfo> = {
  endpoint: '/api/uploadcropplannertos3',
  right: 'ADD_INFORMATION_MANAGEMENT',
  texts: {
    add: 'page_crop_variety_stage_properties_add_crop_planner',
    pending: 'page_crop_variety_crop_planner_listing_card_parser_in_progress',
  },
  dialog: {
    mainTitle: 'page_crop_variety_crop_planner_upload_modal_heading',
    subTitle: 'page_crop_variety_crop_planner_upload_modal_sub_title',
    browseFileTitle: 'page_crop_variety_crop_planner_upload_modal_browse_file',
    inProgressTitle: 'page_crop_variety_crop_planner_upload_modal_in_progress',
    tooLargeTitle: 'page_crop_variety_crop_planner_upload_modal_file_size_error',
    storedTitle: 'page_crop_variety_crop_planner_upload_modal_success',
    confirmTitle: 'page_crop_variety_crop_planner_upload_modal_process_button',
    cancelTitle: 'btn_cancel',
  },
  async check(pageInfo) {
    const running = await call('checkCropPlannerParserInProgress', pageInfo)
    return running && (running.plannerInfo ?? true)
  },
  queue: (sheet, pageInfo) =>
    call('queueCropPlannerForParsing', {
      awsResponse: sheet.awsResponse,
      plannerInfo: recordOf(sheet, pageInfo),
    }),
  mark: (sheet, pageInfo) =>
    call('setCropPlannerParserInProgress', { ...recordOf(sheet, pageInfo), uploadedOn: new Date() }),
}
