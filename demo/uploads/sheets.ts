/*
 * Checks a stored upload and turns it into rows that fit a layout. The right is checked first,
 * then the bytes are fetched by their address, read into cells and matched with the layout. Each
 * failure goes to caller.fail, which ends the request, so later steps can rely on the earlier
 * ones. Queuing also claims the parse and keeps the rows under the file's address.
 */
import type { Right } from '../../src/backend/records'
import type { StoredFile } from '../../src/backend/uploads'
import type { Caller } from '../protocol/caller'
import { sheets, startParse, type KnowledgeFile } from '../world'
import { readCsv } from './csv'
import { readLayout, type Layout } from './layouts'
import { readSpreadsheet } from './spreadsheet'
import { storedFile } from './store'

/**
 * The ending alone picks the reader: "List.CSV" goes to readCsv, everything else to
 * readSpreadsheet. Whatever either throws becomes undefined, which takeSheet answers with 400.
 */
function cellsIn(bytes: Buffer, fileName: string) {
  try {
    return fileName.toLowerCase().endsWith('.csv') ? readCsv(bytes) : readSpreadsheet(bytes)
  } catch {
    return undefined
  }
}

interface Sent {
  /** Of the file, once it is in force. */
  _id: string
  stored: Partial<StoredFile> | undefined
  fileName: string | undefined
  layout: Layout
}

/** A stored spreadsheet. Of what the client says only file and name count: who and when the backend knows. */
export function takeSheet(caller: Caller, right: Right, { _id, stored, fileName, layout }: Sent) {
  const user = caller.need(right)
  const signedURL = String(stored?.Location)
  const bytes = storedFile(signedURL)
  if (!bytes?.length) return caller.fail(400, 'upload_failed')
  const cells = cellsIn(bytes, String(fileName)) ?? caller.fail(400, 'This file can’t be read as a workbook.')
  const rows = readLayout(cells, layout)
  // A string in place of rows is the complaint, passed on as the message.
  if (typeof rows === 'string') return caller.fail(400, rows)
  const file: KnowledgeFile = {
    _id,
    fileName: String(fileName),
    uploadedOn: new Date(),
    uploadedBy: user._id,
    uploadedByName: user.profile?.name ?? '',
    email: user.emails?.[0]?.address ?? '',
    signedURL,
  }
  return { file, rows }
}

export const IS_BEING_READ = 'Another file is being read.'

/** Has a stored spreadsheet read. */
export function queueSheet(caller: Caller, right: Right, sent: Sent, done?: (file: KnowledgeFile) => void) {
  const { file, rows } = takeSheet(caller, right, sent)
  // Claimed before the insert, so a refused file leaves no rows behind.
  if (!startParse(file, done)) caller.fail(409, IS_BEING_READ)
  sheets.insert({ _id: file.signedURL, rows })
}
