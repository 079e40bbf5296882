import Papa from 'papaparse'
import { MOST_COLUMNS, MOST_ROWS } from './spreadsheet'

/** The rows of a text file of separated values; throws when it is too large. */
export function readCsv(bytes: Buffer): string[][] {
  const text = String(bytes)
  // Its beginning tells what separates them: a look at all of it, once for each sign, may take gigabytes.
  const { delimiter } = Papa.parse(text.slice(0, 10_000), { preview: 1 }).meta
  const { data } = Papa.parse<string[]>(text, { delimiter, preview: MOST_ROWS + 1 })
  if (data.length > MOST_ROWS || data.some(({ length }) => length > MOST_COLUMNS))
    throw new Error('This file is too large')
  return data
}
