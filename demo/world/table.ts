import { EventEmitter } from 'node:events'

type Row = { _id: string }

/** A small in-memory collection that tells when it changes, so that publications follow it live. */
export class Table<T extends Row> {
  private held = new Map<string, T>()
  private events = new EventEmitter().setMaxListeners(0)

  /** The first rows are made when somebody looks for them, so that a long table costs the start nothing. */
  constructor(
    readonly name: string,
    private first?: () => Iterable<T>,
  ) {}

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
    this.rows.set(row._id, row)
    this.events.emit('change', row._id)
    return row
  }

  update(id: string, change: Partial<T> | ((row: T) => void)) {
    const row = this.rows.get(id)
    if (!row) return undefined
    if (typeof change === 'function') change(row)
    else Object.assign(row, change)
    this.events.emit('change', id)
    return row
  }

  remove(id: string) {
    if (this.rows.delete(id)) this.events.emit('change', id)
  }

  onChange(listener: (id: string) => void) {
    this.events.on('change', listener)
    return () => void this.events.off('change', listener)
  }

  /** Follows a single row: what concerns one phone is not looked up for all of them. */
  row = (id: () => string | undefined) => ({
    onChange: (listener: () => void) => this.onChange((changed) => void (changed === id() && listener())),
  })
}
