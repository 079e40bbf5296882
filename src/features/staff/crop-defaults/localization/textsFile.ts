import { call } from '@/backend'
import type { SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'

const jobOf = ({ awsResponse, uploadInfo }: SheetToRead) => ({
  awsResponse,
  passedDate: uploadInfo.uploadedOn,
  uploadInfo,
})

/** The one workbook with the texts of the second crop framework in every language. */
export const textsFile: SpreadsheetKind = {
  endpoint: '/api/crop-v2-localization',
  right: 'ADD_CROP_V2_INFO_MGMT',
  check: () => call('checkCropV2LocalizationParserInProgress'),
  inForce: async () => (await call('cropV2LocalizationListing'))?.uploadInfo,
  queue: (sheet) => call('queueCropV2LocalizationForParsing', jobOf(sheet)),
  mark: (sheet) => call('setCropV2LocalizationParserInProgress', jobOf(sheet)),
}
