import { call, needed, RemoteError } from '@/backend'
import type { SheetToRead, SpreadsheetKind } from '@/ui/uploads/spreadsheets'

const requestOf = ({ awsResponse, uploadInfo }: SheetToRead) => ({
  awsResponse,
  passedDate: uploadInfo.uploadedOn,
  uploadInfo,
})

/** Somebody else was faster; the page says so when it is opened next. */
const taken = () => Object.assign(new RemoteError('taken'), { silent: true })

/** The texts of all tooltips, in every language. */
export const helpTextsFile: SpreadsheetKind = {
  endpoint: '/api/contextual-help-localization',
  right: 'MANAGE_TOOLTIP_LOCALIZATION_IM',
  texts: { add: 'contextual_help_update_localization', pending: 'contextual_help_wait_for_file_upload' },
  dialog: { fileType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet, .csv' },
  check: async () => (await call('checkContextualHelpLocalizationParserInProgress')) && true,
  inForce: async () => (await call('contextualHelpLocalizationListing'))?.uploadedFileInfo,
  async lock(sheet) {
    if (await call('checkContextualHelpLocalizationParserInProgress')) throw taken()
    return needed(call('setContextualHelpLocalizationParserInProgress', requestOf(sheet)))
  },
  queue: (sheet, _, insertedId) =>
    call('queueContextualHelpLocalizationForParsing', { ...requestOf(sheet), insertedId }),
}
