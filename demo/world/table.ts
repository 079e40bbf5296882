import { EventEmitter } from 'node:events'

type Row = { _id: string }

/** A small in-memory collection that tells when it changes, so that publications follow it live. */
export class Table<T extends Row> {
  private rows = new Map<string, T>()
  private events = new EventEmitter().setMaxListeners(0)

  constructor(readonly name: string) {}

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
}
