/*
 * Turns a stored upload into a record of the file and its rows, and has them read. The right is
 * checked first, then the bytes are fetched and parsed, and the rows are kept under the address of
 * the file.
 */
import type { StoredFile } from '../../../src/backend/uploads'
import type { Right } from '../../../src/backend/records'
import type { Caller } from '../../protocol/caller'
import { readCsv } from '../../uploads/csv'
import { readSpreadsheet } from '../../uploads/spreadsheet'
import { storedFile } from '../../uploads/store'
import { sheets, startParse, type KnowledgeFile, type SheetRow } from '../../world'

/** The first line of the sheet names the columns. */
function rowsIn(bytes: Buffer, fileName: string): SheetRow[] {
  try {
    const isText = fileName.toLowerCase().endsWith('.csv')
    // A file without any line gives no names and no lines, and so no rows.
    const [names = [], ...lines] = isText ? readCsv(bytes) : readSpreadsheet(bytes)
    // Headings are trimmed and put in capitals: ' Day ' becomes DAY. A cell that a short line
    // lacks is undefined, and of two equal headings the later one wins.
    return lines.map((cells) => Object.fromEntries(names.map((name, at) => [name.trim().toUpperCase(), cells[at]])))
  } catch {
    // What cannot be read counts as a sheet without rows.
    return []
  }
}

/** A stored spreadsheet. Of what the client says only file and name count: who and when the backend knows. */
export function takeSheet(
  caller: Caller,
  right: Right,
  _id: string,
  { Location }: Partial<StoredFile> = {},
  fileName: string,
): { file: KnowledgeFile; rows: SheetRow[] } {
  const user = caller.need(right)
  const signedURL = String(Location)
  const bytes = storedFile(signedURL)
  if (!bytes?.length) caller.fail(400, 'upload_failed')
  const file = {
    _id,
    fileName: String(fileName),
    uploadedOn: new Date(),
    uploadedBy: user._id,
    uploadedByName: user.profile?.name ?? '',
    email: user.emails?.[0]?.address ?? '',
    signedURL,
  }
  return { file, rows: rowsIn(bytes, file.fileName) }
}

export const IS_BEING_READ = 'Another file is being read.'

/** Has a stored spreadsheet read. */
export function queueSheet(
  caller: Caller,
  right: Right,
  _id: string,
  stored: Partial<StoredFile> | undefined,
  fileName: string,
  done?: (file: KnowledgeFile) => void,
) {
  const { file, rows } = takeSheet(caller, right, _id, stored, fileName)
  // Has to succeed before the insert, so that a refused file leaves no rows behind.
  if (!startParse(file, done)) caller.fail(409, IS_BEING_READ)
  sheets.insert({ _id: file.signedURL, rows })
}
