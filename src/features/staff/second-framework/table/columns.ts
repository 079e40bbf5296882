import type { CropV2PropertyRecord } from '@/backend'
import { tCrop } from '@/texts'
import type { Column } from '@/ui/tables'

type Fields = Record<string, unknown>

const headings: Record<string, string> = {
  cropIdentifier: 'crop identifier',
  cropName: 'crop name',
  varietyIdentifier: 'variety identifier',
  varietyName: 'variety name',
  varietyClass: 'variety class',
  varietyType: 'variety type',
  createdOn: 'created on',
  updatedOn: 'updated on',
  season: 'season',
  age: 'age',
  elevation: 'elevation',
  state: 'state',
  district: 'district',
  country: 'country',
}

const HIDDEN = [
  '_id',
  'uploadInfo',
  'ageMax',
  'elevationMax',
  'mainRecord',
  'uploadDetails',
  'mainProperties',
  'stages',
]

/** A name stands before its identifier, and both come first. */
function inOrder(names: string[]): string[] {
  const pairs = [
    ['cropName', 'cropIdentifier'],
    ['varietyName', 'varietyIdentifier'],
  ].filter((pair) => pair.every((name) => names.includes(name)))
  const first = pairs.flat()
  return [...first, ...names.filter((name) => !first.includes(name))]
}

/** A date stays one, so that it can be sorted. */
function cellOf(value: unknown): unknown {
  if (typeof value === 'boolean') return value ? 'Yes' : 'No'
  return value && typeof value === 'object' && !(value instanceof Date) ? JSON.stringify(value) : (value ?? '')
}

/** "2 to 5 years"; what holds for any age or height says so once, and nothing is said of what is not known. */
export function rangeOf(record: object, name: 'age' | 'elevation') {
  const { [`${name}Min`]: min, [`${name}Max`]: max } = record as Fields
  if (min === undefined && max === undefined) return ''
  const [from, to] = [String(cellOf(min)) || '—', String(cellOf(max)) || '—']
  if (from === to && Number.isNaN(Number(from))) return from
  return `${from} to ${to} ${name === 'age' ? 'years' : 'feet'}`
}

/** Where a set of properties holds, the narrowest first; nothing for one that holds anywhere, however that is written. */
export const placeOf = ({ district, state, country }: Pick<CropV2PropertyRecord, 'district' | 'state' | 'country'>) =>
  [district, state, country].filter((name) => name && tCrop(name) !== tCrop('DEFAULT')).join(', ')

/** One for each field of the first record. */
export function columnsOf<Row extends object>(records: readonly Row[]): Column<Row>[] {
  return inOrder(Object.keys(records[0] ?? {}))
    .filter((name) => !HIDDEN.includes(name))
    .map((name) => {
      const range = name === 'ageMin' ? 'age' : name === 'elevationMin' ? 'elevation' : undefined
      const field = range ?? name
      return {
        field,
        label: (headings[field] ?? field).toUpperCase(),
        quiet: !headings[field],
        value: (row: Row) => (range ? rangeOf(row, range) : cellOf((row as Fields)[field])),
      }
    })
}
