/*
 * Describes the spreadsheet of help texts to the shared upload code. A file is first locked, and
 * the id that the lock answers with then goes with the same request to the queue.
 */
import { call, needed, RemoteError } from '@/backend'
import type { SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'

const requestOf = ({ awsResponse, uploadInfo }: SheetToRead) => ({
  awsResponse,
  passedDate: uploadInfo.uploadedOn,
  uploadInfo,
})

/** The texts of all tooltips, in every language. */
export const helpTextsFile: SpreadsheetKind = {
  endpoint: '/api/contextual-help-localization',
  right: 'MANAGE_TOOLTIP_LOCALIZATION_IM',
  check: async () => (await call('checkContextualHelpLocalizationParserInProgress')) && true,
  inForce: async () => (await call('contextualHelpLocalizationListing'))?.uploadedFileInfo,
  async lock(sheet) {
    // Asked again here, as another upload may have begun since `check`; the error stops this one
    // before it takes the lock.
    if (await call('checkContextualHelpLocalizationParserInProgress'))
      throw new RemoteError('taken', 'Another file is being read. Please try again later.')
    return needed(call('setContextualHelpLocalizationParserInProgress', requestOf(sheet)))
  },
  queue: (sheet, _, insertedId) =>
    call('queueContextualHelpLocalizationForParsing', { ...requestOf(sheet), insertedId }),
}
