import type { TargetingKind } from './kinds'

const messages = {
  EMPTY_CSV: 'EMPTY FILE CANNOT BE UPLOADED.KINDLY UPLOAD THE CORRECT FILE.',
  HEADER_MISSING: "COLUMN_NAME HAS BEEN CHANGED. PLEASE KEEP THE COLUMN NAME: 'CUSTOMER_ID' AND RETRY",
  NO_CUSTOMER_IDS: 'No Customer IDs present in CSV file',
  MISSING_ROWS: 'MISSING VALUES FOUND IN ROWS __rows__ . PLEASE REMOVE EMPTY ROWS AND RETRY',
  DUPLICATE_ELEMENTS: 'DUPLICATE CUSTOMER IDs FOUND IN ROWS __rows__ . RE_UPLOAD THE FILE WITHOUT DUPLICATES',
  INVALID_CUSTOMER_IDS: 'CUSTOMER_ID UPLOADED IN ROWS __rows__  IS NOT VALID. PLEASE CHECK AND RETRY',
  UPLOAD_ERROR: 'Uploading failed please try again',
  LARGE_FILE_ERROR: 'FILE IS TOO LARGE. PLEASE UPLOAD FILE LESS THAN 10MB',
}

/** What is wrong with a list, and in which rows: the heading is the first. */
export interface ListFault {
  issue: keyof typeof messages
  errorRows?: number[]
}

export const faultText = ({ issue, errorRows = [] }: ListFault) =>
  messages[issue].replace('__rows__', errorRows.join(','))

const HEADING = 'CUSTOMER_ID'
const FIRST_ROW = 2

const rowsWhere = (ids: string[], test: (id: string) => boolean) =>
  ids.flatMap((id, at) => (test(id) ? at + FIRST_ROW : []))

/** The first row of every id that stands there again, in the order in which they are met again. */
function repeatedRows(ids: string[]) {
  const firstRows = new Map<string, number>()
  const repeated = new Set<number>()
  ids.forEach((id, at) => {
    const first = firstRows.get(id)
    if (first === undefined) firstRows.set(id, at + FIRST_ROW)
    else repeated.add(first)
  })
  return [...repeated]
}

/** The customers in the rows of a file, or what is wrong with it. */
export async function readCustomers(
  rows: string[][],
  { headingAlone, existing }: Pick<TargetingKind, 'headingAlone' | 'existing'>,
): Promise<ListFault | string[]> {
  const [heading, ...others] = rows
  if (!heading) return { issue: 'EMPTY_CSV' }
  const column = heading.indexOf(HEADING)
  if (column < 0) return { issue: 'HEADER_MISSING', errorRows: [1] }
  // Spreadsheet programs end the last line, too.
  if (others.at(-1)?.every((field) => !field.trim())) others.pop()
  const ids = others.map((row) => (row[column] ?? '').trim())
  if (!ids.length) return { issue: headingAlone, errorRows: [FIRST_ROW] }

  const missing = rowsWhere(ids, (id) => !id)
  if (missing.length) return { issue: 'MISSING_ROWS', errorRows: missing }
  const repeated = repeatedRows(ids)
  if (repeated.length) return { issue: 'DUPLICATE_ELEMENTS', errorRows: repeated }
  const known = new Set(await existing(ids))
  const unknown = rowsWhere(ids, (id) => !known.has(id))
  return unknown.length ? { issue: 'INVALID_CUSTOMER_IDS', errorRows: unknown } : ids
}
