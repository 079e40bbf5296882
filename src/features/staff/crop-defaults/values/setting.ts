import type { Column } from '@/ui/tables'

export type Values = Record<string, string | number | undefined>

/** A crop or a soil, for which a value is kept. */
export interface Subject {
  id: string
  name: string
}

export interface ValueField {
  name: string
  id?: string
  /** Texts of a field are text keys or plain words. */
  label: string
  placeholder?: string
  unit?: string
  type?: 'number'
  /** Takes words, not an amount. */
  isWords?: true
  /** What the field begins with. */
  stored?: string | number
  /** What is in force, for a field that begins empty. */
  now?: string | number
  /** The value that an entry stands for; an empty text where it stands for none. */
  read: (entry: string) => string | number
  /** Why a value can't be taken. */
  refuse?: (value: string | number) => string | undefined
}

export interface Given<Row> {
  subject: Subject
  values: Values
  /** What is changed; nothing when it is new. */
  row?: Row
}

/** What staff keep for each crop or soil, once for each: all in which one such page differs from the others. */
export interface Setting<Row extends object> {
  /** What the list is about. */
  label: string
  add: string
  none: string
  columns: readonly (Column<Row> & { isIdentifier?: true })[]
  /** Heading over what can be done with a row; without it there is none to be seen. */
  actions?: string
  /** Rows can be sorted, and begin in the order of this column. */
  sortBy?: string
  /** Offers a search, and pages of ten. */
  search?: string

  list(): Promise<readonly Row[] | undefined>
  subjectOf(row: Row): Subject
  /** Whom a new value can be for. */
  subjects(): Promise<readonly Subject[]>
  /** A new value is not for those who have one. */
  once?: true

  dialog: {
    title: string
    subject: string
    /** The first subject is chosen until another one is. */
    startsWithFirst?: true
    /** Over the fields, where they need it. */
    heading?: string
    save: string
  }
  fields(row?: Row): readonly ValueField[]
  /** With it a new value can always be sent, and hears what it lacks. */
  lacks?(given: { subject?: Subject; values: Values; isComplete: boolean }): string | undefined
  recordOf(given: Given<Row>): Row
  /** Answers with what there is to say about it. */
  save(record: Row, isNew: boolean): Promise<string | undefined | void>
}
