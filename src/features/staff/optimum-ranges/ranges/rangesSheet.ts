/*
 * Ties the ranges of one sensor property to the shared spreadsheet upload. `check` asks whether a
 * parse is running, `inForce` fetches the ranges now stored and hands them to `show`, and `queue`
 * and `mark` send the same request, built by `requestOf`.
 */
import { call } from '@/backend'
import { keysAlone } from '@/features/staff/propertyKeys'
import type { SheetInForce, SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { RangesNames, RangesRecord, RangesScope, RangesUpload } from '../backend'

/**
 * The keys of the set go out twice, at the top level and within `uploadInfo`; `keysAlone` keeps
 * the other fields of the scope out of the latter.
 */
function requestOf({ awsResponse, uploadInfo }: SheetToRead, about: RangesScope & RangesNames): RangesUpload {
  const { propertyIdentifier, cropName, varietyName } = about
  return {
    ...about,
    awsResponse,
    passedDate: uploadInfo.uploadedOn,
    uploadInfo: { ...uploadInfo, ...keysAlone(about), propertyIdentifier, cropName, varietyName },
  }
}

/** The ranges of one sensor property. They come with the file that they were read from, and `show` gets them. */
export const rangesSheet = (
  show: (ranges: RangesRecord | null) => void,
): SpreadsheetKind<RangesScope, SheetInForce, { fileName?: string }, RangesNames> => ({
  endpoint: '/api/optimumRangeFramework',
  right: 'ADD_INFORMATION_MANAGEMENT',
  // A running parse gives an empty object, which is truthy, since the backend answers a mere
  // boolean and there are no details to pass on.
  check: async (scope) => !!(await call('checkOptimumRangeExcelParserInProgress', scope)) && {},
  async inForce(scope) {
    const asked = { propertyIdentifier: scope.propertyIdentifier, ...keysAlone(scope) }
    const ranges = (await call('getOptimumRangeExcelForVariety', asked))?.configData?.[0]
    // `show` is called with null as well, so ranges shown for an earlier scope don't stay when
    // this one has none.
    show(ranges ?? null)
    return ranges?.uploadInfo
  },
  queue: (sheet, about) => call('queueOptimumRangeExcelForParsing', requestOf(sheet, about)),
  mark: (sheet, about) => call('setOptimumRangeExcelParserInProgress', requestOf(sheet, about)),
})
