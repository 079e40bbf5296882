import { EventEmitter } from 'node:events'

type Row = { _id: string }

/** All of them: tests put back what they have changed. */
export const tables: { remember(): () => void }[] = []

/** A small in-memory collection that tells when it changes, so that publications follow it live. */
export class Table<T extends Row> {
  private held = new Map<string, T>()
  private events = new EventEmitter().setMaxListeners(0)
  /** Hears of each change before it is made. */
  private before?(row: T | undefined): void

  /** The first rows are made when somebody looks for them, so that a long table costs the start nothing. */
  constructor(
    readonly name: string,
    private first?: () => Iterable<T>,
  ) {
    tables.push(this)
  }

  private get rows() {
    const make = this.first
    this.first = undefined
    for (const row of make?.() ?? []) this.held.set(row._id, row)
    return this.held
  }

  get = (id: string | undefined) => (id === undefined ? undefined : this.rows.get(id))
  all = () => [...this.rows.values()]
  find = (test: (row: T) => boolean) => this.all().filter(test)

  insert(row: T) {
    this.before?.(this.rows.get(row._id))
    this.rows.set(row._id, row)
    this.events.emit('change', row._id)
    return row
  }

  update(id: string, change: Partial<T> | ((row: T) => void)) {
    const row = this.rows.get(id)
    if (!row) return undefined
    this.before?.(row)
    if (typeof change === 'function') change(row)
    else Object.assign(row, change)
    this.events.emit('change', id)
    return row
  }

  remove(id: string) {
    this.before?.(this.rows.get(id))
    if (this.rows.delete(id)) this.events.emit('change', id)
  }

  onChange(listener: (id: string) => void) {
    this.events.on('change', listener)
    return () => void this.events.off('change', listener)
  }

  /** From now on what changes can be undone, by what this gives. */
  remember() {
    const changed = new Map<T, T>()
    let rows: Map<string, T> | undefined
    this.before = (row) => {
      rows ??= new Map(this.held)
      if (row && !changed.has(row)) changed.set(row, { ...row })
    }
    return () => {
      for (const [row, held] of changed) {
        for (const name in row) delete row[name]
        Object.assign(row, held)
      }
      if (rows) this.held = rows
      changed.clear()
      rows = undefined
    }
  }

  /** Follows a single row: what concerns one phone is not looked up for all of them. */
  row = (id: () => string | undefined) => ({
    onChange: (listener: () => void) => this.onChange((changed) => void (changed === id() && listener())),
  })
}
