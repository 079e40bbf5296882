/*
 * Describes the upload of a planner workbook for one set of properties. Locking and queueing each
 * build their job from the same sheet and set, so both calls send the same content.
 */
import { call } from '@/backend'
import type { SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { PlannerParseJob, PropertySetRecord } from '../../backend'
import type { PendingJob } from '../../sheets/workbook'

interface Scope {
  propertyId: string
}
interface Entries {
  set: PropertySetRecord
}

/**
 * The set's _id is taken out of the spread fields and goes out as the job's propertyId, while
 * uploadInfo carries the propertyId of the scope.
 */
const jobOf = ({ awsResponse, uploadInfo }: SheetToRead, { propertyId, set }: Scope & Entries): PlannerParseJob => {
  const { _id, ...stored } = set
  return {
    ...stored,
    awsResponse,
    propertyId: _id,
    properties: set,
    type: 'CROP_V2_PLANNER_UPLOAD',
    uploadInfo: { ...uploadInfo, propertyId },
  }
}

export const plannerFile: SpreadsheetKind<Scope, object, PendingJob, Entries> = {
  endpoint: '/api/cropV2Framework-planner-upload',
  right: 'ADD_CROP_V2_INFO_MGMT',
  check: ({ propertyId }) => call('checkCropV2PlannerParserInProgress', { propertyId }),
  async lock(sheet, about) {
    await call('setCropV2PlannerParserInProgress', jobOf(sheet, about))
    return ''
  },
  queue: (sheet, about) => call('queueCropV2PlannerForParsing', jobOf(sheet, about)),
}
