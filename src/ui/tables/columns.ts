import { asNumber, plainText } from '@/format'

export interface Column<Row> {
  /** Text key or plain words. */
  label: string
  /** Names the column, its slot `cell-…`, and the value unless `value` gives another. */
  field: string
  /** What the cell shows when it has no slot; the search and the order go by it, too. */
  value?: (row: Row) => unknown
  number?: boolean
  sortable?: boolean
  /** Stays in sight at the end of the row: what can be done with it. */
  pinned?: boolean
  /** The heading is there for screen readers only. */
  quiet?: boolean
}

export const valueOf = <Row>(column: Column<Row>, row: Row): unknown =>
  column.value ? column.value(row) : (row as Record<string, unknown>)[column.field]

const collator = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' })

/** What a value counts as among its like; nothing when it is missing. */
function rank(value: unknown, isNumber?: boolean): number | string | undefined {
  const own = value instanceof Date ? +value : isNumber ? asNumber(value) : value
  if (typeof own === 'number') return Number.isNaN(own) ? undefined : own
  return plainText(own) || undefined
}

const compare = (a: number | string, b: number | string) =>
  typeof a === 'number' && typeof b === 'number' ? a - b : collator.compare(String(a), String(b))

/** A sorted copy. Rows without a value come last, whichever way one sorts. */
export function sorted<Row>(rows: readonly Row[], column: Column<Row>, descending: boolean): Row[] {
  return rows
    .map((row) => ({ row, rank: rank(valueOf(column, row), column.number) }))
    .sort((a, b) => {
      if (a.rank === undefined || b.rank === undefined)
        return Number(a.rank === undefined) - Number(b.rank === undefined)
      return compare(a.rank, b.rank) * (descending ? -1 : 1)
    })
    .map(({ row }) => row)
}

/** Rows in which every typed word stands somewhere. */
export function matching<Row>(rows: readonly Row[], columns: readonly Column<Row>[], typed: string): readonly Row[] {
  const words = typed.toLowerCase().split(/\s+/).filter(Boolean)
  if (!words.length) return rows
  return rows.filter((row) => {
    const text = columns
      .map((column) => plainText(valueOf(column, row)))
      .join('\n')
      .toLowerCase()
    return words.every((word) => text.includes(word))
  })
}
