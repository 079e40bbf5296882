/*
 * Adds up what several subscriptions publish of the same document and sends the difference from
 * what the client was last told. `publish` files the fields under the subscription's id, then
 * `tell` compares the sum with `sent`. What `tell` returns must be stored as the new `sent`, or
 * the next comparison starts from the wrong state.
 */
import type { Message } from '../../src/backend/line'
import { sameValue, snapshot } from '../../src/backend/wireValues'

export type Document = { _id: string }
type Fields = Record<string, unknown>

interface Held {
  collection: string
  id: string
  /** What each subscription publishes of the document. */
  by: Map<string, Fields>
  sent?: Fields
}

/** Several subscriptions may publish a document: the client is told what they add up to, and only what changed. */
export function createMergeBox(send: (message: Message) => void) {
  const documents = new Map<string, Held>()

  function tell({ collection, id, by, sent }: Held): Fields | undefined {
    if (!by.size) {
      if (sent) send({ msg: 'removed', collection, id })
      return undefined
    }
    // Reversed, so that the subscription that came first wins: if it gives x 1 and a later one x 2
    // and y 3, the client sees x 1 and y 3.
    const now: Fields = Object.assign({}, ...[...by.values()].reverse())
    if (!sent) {
      send({ msg: 'added', collection, id, fields: now })
      return now
    }
    const fields = Object.fromEntries(Object.entries(now).filter(([name, value]) => !sameValue(value, sent[name])))
    const cleared = Object.keys(sent).filter((name) => !(name in now))
    if (Object.keys(fields).length || cleared.length) {
      send({ msg: 'changed', collection, id, fields, ...(cleared.length && { cleared }) })
    }
    return now
  }

  return {
    /** All that a subscription publishes now, in place of what it did before. */
    publish(subscription: string, published: { collection: string; documents: Document[] }[]) {
      const present = new Set<string>()
      for (const { collection, documents: rows } of published) {
        for (const row of rows) {
          const { _id: id, ...fields } = row
          const key = `${collection}/${id}`
          const held: Held = documents.get(key) ?? { collection, id, by: new Map() }
          documents.set(key, held)
          present.add(key)
          held.by.set(subscription, snapshot(fields) as Fields)
          held.sent = tell(held)
        }
      }
      for (const [key, held] of documents) {
        // Deleting gives false where this subscription had no part in the document, so those of
        // others stay untouched. An empty `published` thus withdraws all that the subscription
        // showed.
        if (present.has(key) || !held.by.delete(subscription)) continue
        held.sent = tell(held)
        if (!held.sent) documents.delete(key)
      }
    },
  }
}
