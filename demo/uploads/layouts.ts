/*
 * Describes the columns of each kind of workbook and turns its cells into rows keyed by column
 * name. readLayout normalises the headings, maps the names that the pages use to those of the
 * layout, then checks the columns first and the lines one by one. Its result is either the rows or
 * a sentence that says what is wrong, so callers have to tell an array from a string.
 */
import { LANGUAGES, riskModel, type SheetRow } from '../world'

/** The columns of a kind of workbook. */
export interface Layout {
  /** Which there have to be; of several, one. */
  needed: (string | string[])[]
  /**
   * Columns whose cells have to read as numbers. Absent and empty cells pass.
   */
  numbers?: string[]
  /** What else is wrong with a line. */
  faultOf?: (row: SheetRow) => string | undefined
  /** What the pages call them. */
  names?: Record<string, string>
}

/**
 * From the heading in a file to the name in the layout. The stages layout leaves these out,
 * because START_GDD and END_GDD are its own names.
 */
const degreeDays = { START_GDD: 'GDD_START', END_GDD: 'GDD_END', DAY_GDD: 'GDD_DAY' }
const activity = { DESCRIPTION: 'ACTIVITY_DESCRIPTION', COMMENT: 'COMMENTS' }

const wayColumns = ['VARIETY_TYPE', 'VARIETY_CLASS', 'SEASON', 'AGE', 'COUNTRY', 'STATE', 'DISTRICT', 'ELEVATION']

export const layouts = {
  texts: { needed: ['KEY', LANGUAGES.map((code) => code.toUpperCase())] },
  irrigation: { needed: ['SOIL', 'WATER_THRESHOLD'], numbers: ['WATER_THRESHOLD'] },
  sprays: {
    needed: ['MODEL', ['INORGANIC', 'ORGANIC']],
    // An empty model is no fault here: readLayout later leaves such a line out as not filled in.
    faultOf: ({ MODEL = '' }) =>
      MODEL.trim() && !riskModel(MODEL) ? `names a model that does not exist: ${MODEL.slice(0, 40)}` : undefined,
  },
  modelSprays: { needed: [['INORGANIC', 'ORGANIC']], names: { CHEMICAL: 'INORGANIC' } },
  ranges: {
    needed: ['START_RANGE', 'END_RANGE', 'STATUS'],
    numbers: ['START_RANGE', 'END_RANGE'],
    names: { ...degreeDays, START_DAT: 'DAT_START', END_DAT: 'DAT_END' },
  },
  planner: {
    needed: ['ACTIVITY_NAME', ['GDD_DAY', 'DAY']],
    numbers: ['GDD_DAY', 'DAY'],
    names: { ...degreeDays, ...activity, WEEK: 'PHASE' },
  },
  frameworkPlanner: {
    needed: ['PERCENTAGE_DAY', 'ACTIVITY_NAME'],
    numbers: ['PERCENTAGE_DAY'],
    names: { ...activity, DAY: 'PERCENTAGE_DAY' },
  },
  stages: {
    needed: ['STAGE_NAME', 'START_GDD', 'END_GDD'],
    numbers: ['START_DURATION', 'END_DURATION', 'START_GDD', 'END_GDD', 'CROP_FACTOR', 'REPEAT_GROWTH_RATIO'],
    names: { NAME: 'STAGE_NAME' },
  },
  /** A line for each way in which a variety is grown. */
  varieties: {
    needed: [[...wayColumns, 'CROP_NAME', 'VARIETY_NAME', 'BASE_TEMPERATURE', 'TOTAL_GDD']],
    numbers: ['BASE_TEMPERATURE', 'TOTAL_GDD'],
  },
} satisfies Record<string, Layout>

/** "Start GDD" and "startGDD" are START_GDD, too. */
const headingOf = (text: string) =>
  text
    .trim()
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .toUpperCase()
    .replace(/[^\p{L}\p{N}]+/gu, '_')
    .replace(/^_|_$/g, '')

/**
 * For a list of columns one filled cell is enough; a cell of nothing but spaces counts as empty.
 */
const isFilled = (row: SheetRow, column: string | string[]) => [column].flat().some((name) => row[name]?.trim())

/** The lines below the headings, or what is wrong with them. Lines without what is needed say nothing. */
export function readLayout([headings = [], ...lines]: string[][], layout: Layout): SheetRow[] | string {
  const { needed, numbers = [], faultOf, names = {} } = layout
  const read = headings.map(headingOf)
  // A heading is renamed just when the file lacks the column it would become. In a planner WEEK
  // turns into PHASE, but if both are there WEEK keeps its name and does not overwrite PHASE.
  const columns = read.map((name) => (read.includes(names[name] ?? name) ? name : names[name]!))
  const missing = needed.filter((column) => ![column].flat().some((name) => columns.includes(name)))
  if (missing.length)
    return `This file lacks columns: ${missing.map((column) => [column].flat().join(' or ')).join(', ')}.`
  // A line shorter than the headings gives undefined for the rest; cells beyond the last heading
  // are dropped.
  const rows = lines.map((cells) => Object.fromEntries(columns.map((name, at) => [name, cells[at]])))
  for (const [at, row] of rows.entries()) {
    // Number('') is 0 and passes, while "12 days" gives NaN and is reported.
    const wrong = numbers.find((name) => Number.isNaN(Number(row[name] ?? 0)))
    if (wrong) return `Line ${at + 2} of this file has no number as ${wrong}: ${row[wrong]!.slice(0, 40)}`
    const fault = faultOf?.(row)
    if (fault) return `Line ${at + 2} of this file ${fault}`
  }
  const filled = rows.filter((row) => needed.every((column) => isFilled(row, column)))
  return filled.length ? filled : 'No line of this file is filled in.'
}
