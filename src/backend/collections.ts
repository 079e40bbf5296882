import { client } from './connection'
import type { Collection } from './documents'

/** The documents of a server collection, as far as subscriptions have brought them. */
export const collection = <Doc extends { _id: string }>(name: string): Collection<Doc> =>
  client.documents.collection<Doc>(name)
