/*
 * Uploads the planner spreadsheet of one set of properties. The page's keys and the upload's
 * details are merged into one record, which goes along both when the file is queued and when its
 * parser is marked as running.
 */
import { call } from '@/backend'
import { now } from '@/format'
import type { SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { PageInfo } from '../backend'
import type { PlannerUploadRecord } from './backend'

/**
 * The upload's details are spread last, so they win over a page field of the same name.
 */
const recordOf = ({ uploadInfo }: SheetToRead, pageInfo: PageInfo): PlannerUploadRecord => ({
  ...pageInfo,
  ...uploadInfo,
})

/** A planner of one set of properties. */
export const plannerFile: SpreadsheetKind<PageInfo> = {
  endpoint: '/api/uploadcropplannertos3',
  right: 'ADD_INFORMATION_MANAGEMENT',
  async check(pageInfo) {
    const running = await call('checkCropPlannerParserInProgress', pageInfo)
    // A running parser without details becomes true, so it still counts as running.
    return running && (running.plannerInfo ?? true)
  },
  queue: (sheet, pageInfo) =>
    call('queueCropPlannerForParsing', {
      awsResponse: sheet.awsResponse,
      plannerInfo: recordOf(sheet, pageInfo),
    }),
  mark: (sheet, pageInfo) =>
    call('setCropPlannerParserInProgress', { ...recordOf(sheet, pageInfo), uploadedOn: now() }),
}
