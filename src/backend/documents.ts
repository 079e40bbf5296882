import { computed, shallowRef, triggerRef, type ShallowRef } from 'vue'
import { sameValue } from './wireValues'

export interface Collection<Doc extends { _id: string }> {
  /**
   * All documents, those with the given values, or those that pass a test. Reactive: what calls it inside a computed or a
   * template follows the documents.
   */
  find(
    chosen?: Partial<Doc> | ((doc: Doc) => boolean),
    options?: { sort?: Record<string, 1 | -1>; limit?: number },
  ): Doc[]
  findOne(id: string | undefined): Doc | undefined
}

type Doc = { _id: string } & Record<string, unknown>
type Fields = Record<string, unknown>

/** Longest time between a document's arrival and its showing. */
const BATCH_MS = 10

function createShelf() {
  /** What the server has sent on this line. */
  let sent = new Map<string, Fields>()
  /** What was shown when the line before broke, kept until the server has sent everything again. */
  let kept = new Map<string, Doc>()
  const shown = new Map<string, Doc>()
  const touched = new Set<string>()
  const single = new Map<string, ShallowRef<Doc | undefined>>()
  const all = shallowRef(shown)

  const current = (id: string): Doc | undefined => {
    const fields = sent.get(id)
    const old = kept.get(id)
    return fields || old ? { ...old, ...fields, _id: id } : undefined
  }

  return {
    added(id: string, fields: Fields = {}) {
      sent.set(id, fields)
      touched.add(id)
    },
    changed(id: string, fields: Fields = {}, cleared: string[] = []) {
      const next = { ...sent.get(id), ...fields }
      for (const name of cleared) {
        delete next[name]
        delete kept.get(id)?.[name]
      }
      sent.set(id, next)
      touched.add(id)
    },
    removed(id: string) {
      sent.delete(id)
      kept.delete(id)
      touched.add(id)
    },
    keepOld() {
      kept = new Map([...shown].map(([id, doc]) => [id, { ...doc }]))
      sent = new Map()
    },
    dropOld() {
      for (const id of kept.keys()) touched.add(id)
      kept.clear()
    },
    clear() {
      for (const id of shown.keys()) touched.add(id)
      sent.clear()
      kept.clear()
    },
    show() {
      let changed = false
      for (const id of touched) {
        const doc = current(id)
        if (sameValue(doc, shown.get(id))) continue
        if (doc) shown.set(id, doc)
        else shown.delete(id)
        const one = single.get(id)
        if (one) one.value = doc
        changed = true
      }
      touched.clear()
      if (changed) triggerRef(all)
    },
    all,
    one(id: string) {
      const known = single.get(id)
      if (known) return known
      const made = shallowRef(shown.get(id))
      single.set(id, made)
      return made
    },
  }
}

const valueAt = (doc: object, path: string) =>
  path.split('.').reduce<unknown>((value, key) => (value as Fields | undefined)?.[key], doc)

function compare(a: unknown, b: unknown) {
  if (a === b) return 0
  if (a === undefined || a === null) return -1
  if (b === undefined || b === null) return 1
  return (a as number) < (b as number) ? -1 : (a as number) > (b as number) ? 1 : 0
}

function sorted<T extends object>(docs: T[], sort: Record<string, 1 | -1>) {
  const order = Object.entries(sort)
  return docs.sort((a, b) => {
    for (const [path, direction] of order) {
      const result = compare(valueAt(a, path), valueAt(b, path)) * direction
      if (result) return result
    }
    return 0
  })
}

const sameList = (a: unknown[] | undefined, b: unknown[]) =>
  a?.length === b.length && b.every((item, index) => item === a[index])

/** The documents that subscriptions have brought, by collection. */
export function createDocuments() {
  const shelves = new Map<string, ReturnType<typeof createShelf>>()
  let timer: ReturnType<typeof setTimeout> | undefined

  const shelf = (name: string) => {
    const known = shelves.get(name)
    if (known) return known
    const made = createShelf()
    shelves.set(name, made)
    return made
  }

  /** Shows what has come: documents arrive in bursts, and each showing redraws. */
  function show() {
    clearTimeout(timer)
    timer = undefined
    shelves.forEach((s) => s.show())
  }

  function collection<T extends { _id: string }>(name: string): Collection<T> {
    const { all, one } = shelf(name)
    return {
      findOne: (id) => (id === undefined ? undefined : (one(id).value as T | undefined)),
      find(chosen = {}, { sort, limit } = {}) {
        const values = Object.entries(chosen)
        const matches =
          typeof chosen === 'function'
            ? chosen
            : (doc: T) => values.every(([field, value]) => sameValue(doc[field as keyof T], value))
        // The computed keeps its list while the same documents match, so that others don't redraw its reader.
        return computed<T[]>((before) => {
          const found = ([...all.value.values()] as unknown as T[]).filter(matches)
          const list = (sort ? sorted(found, sort) : found).slice(0, limit)
          return sameList(before, list) ? before! : list
        }).value
      },
    }
  }

  return {
    collection,
    show,
    /** Changes a collection now and shows it soon. */
    change(name: string, act: (shelf: ReturnType<typeof createShelf>) => void) {
      act(shelf(name))
      timer ??= setTimeout(show, BATCH_MS)
    },
    keepOld() {
      show()
      shelves.forEach((s) => s.keepOld())
    },
    dropOld() {
      shelves.forEach((s) => s.dropOld())
      show()
    },
    clear() {
      shelves.forEach((s) => s.clear())
      show()
    },
  }
}
