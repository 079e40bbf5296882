import { newestFirst } from '../clock'
import { jobQueue } from '../jobs'
import { Table } from '../table'

/** A spreadsheet that staff have sent. Its `_id` says for what: "planner-texts", "irrigation/<set>" … */
export interface KnowledgeFile {
  _id: string
  fileName: string
  uploadedOn: Date
  uploadedBy: string
  uploadedByName: string
  email: string
  signedURL: string
}

/** A line of a spreadsheet by the names of its columns, in capitals. */
export type SheetRow = Record<string, string | undefined>

/** What was read in the files that staff have sent, by their address. */
export const sheets = new Table<{ _id: string; rows: SheetRow[] }>('knowledgeSheets')

const sender = { uploadedBy: 'user-9000000032', uploadedByName: 'Prakash Rao', email: 'prakash@example.com' }

/** A file that was there before; `/made/workbook/<name>.xlsx` gives it. */
export const earlierFile = (_id: string, name: string, uploadedOn: Date): KnowledgeFile => ({
  _id,
  fileName: `${name}.xlsx`,
  uploadedOn,
  ...sender,
  signedURL: `/made/workbook/${encodeURIComponent(name)}.xlsx`,
})

const parses = jobQueue<KnowledgeFile>('knowledgeParses')
const filesInForce = new Table<KnowledgeFile>('knowledgeFiles')

export const finishParses = parses.finish
export const runningParse = (_id: string) => parses.running(_id)?.about

export const putInForce = (file: KnowledgeFile) => void filesInForce.insert(file)

export function fileInForce(_id: string) {
  finishParses()
  return filesInForce.get(_id)
}

/** What the files with these ids say; the newest speaks first. */
export function rowsInForce(...ids: string[]): SheetRow[] {
  finishParses()
  const files = ids.flatMap((id) => filesInForce.get(id) ?? [])
  return newestFirst(files, ({ uploadedOn }) => uploadedOn).flatMap(
    ({ signedURL }) => sheets.get(signedURL)?.rows ?? [],
  )
}

/** What a file of texts says under a key. */
export const textSent = (id: string, key: string, language = 'en') =>
  rowsInForce(id).find(({ KEY }) => KEY === key)?.[language.toUpperCase()] || undefined

/** What staff type on a page stands beside the files. */
export function enterRows(_id: string, rows: SheetRow[]) {
  putInForce({ ...earlierFile(_id, '', new Date()), signedURL: _id })
  sheets.insert({ _id, rows })
}

/** Takes half a minute; then the file is in force, or `done` says what becomes of it. False while another is read. */
export function startParse(file: KnowledgeFile, done: (file: KnowledgeFile) => void = putInForce, duration?: number) {
  if (runningParse(file._id)) return false
  parses.start({ _id: file._id, about: file, done: () => done(file) }, duration)
  return true
}
