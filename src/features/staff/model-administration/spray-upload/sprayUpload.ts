/*
 * Describes spray workbooks to the shared spreadsheet upload: the endpoint, the form fields, how
 * to ask for a running parse, and the two calls that take the finished record. The scope gives
 * crop, pest and whether the file is for a customer; the target gives the customer or country.
 * `queue` and `mark` both send what `recordOf` builds, so the backend gets the same record from
 * either.
 */
import { call } from '@/backend'
import type { PendingSheet, SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { SprayUploadRecord } from '../backend'

interface SprayScope {
  cropIdentifier: string
  pestIdentifier: string
  customerList: boolean
}

/** For whom a file is: a country, in capitals, or a customer. */
interface SprayTarget {
  country: string
  customerId: string
}

type RunningParse = PendingSheet & { uploadedByName?: string }

/**
 * Only one of `customerId` and `country` goes in, chosen by `customerList`. The scope is spread
 * last, so it wins over equal keys in the sheet's own `uploadInfo`.
 */
const recordOf = (
  { awsResponse, uploadInfo }: SheetToRead,
  { cropIdentifier, pestIdentifier, customerList, country, customerId }: SprayScope & SprayTarget,
): SprayUploadRecord => ({
  awsResponse,
  uploadInfo: { ...uploadInfo, cropIdentifier, pestIdentifier, ...(customerList ? { customerId } : { country }) },
})

/** Files of recommended chemicals. */
export const sprayFile: SpreadsheetKind<SprayScope, object, RunningParse, SprayTarget> = {
  endpoint: '/api/crop-v2/upload-spray-recommendation-config',
  // The form calls the country `countryIdentifier`, unlike the record, which calls it `country`.
  fields: ({ cropIdentifier, pestIdentifier, customerList, country, customerId }) => ({
    cropIdentifier,
    pestIdentifier,
    ...(customerList ? { customerId } : { countryIdentifier: country }),
  }),
  // A running parse without `uploadInfo` gives `true`, so it still counts as running.
  async check(scope) {
    const running = await call('getCropV2SprayUploadParserDetail', scope)
    return running && (running.uploadInfo ?? true)
  },
  queue: (sheet, about) => call('queueCropV2SprayRecommendationExcelForParsing', recordOf(sheet, about)),
  mark: (sheet, about) => call('setCropV2SprayRecommendationExcelParserInProgress', recordOf(sheet, about)),
}
