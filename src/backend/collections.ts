import type { Collections } from './call'
import { client } from './connection'
import type { Collection } from './documents'

/** The documents of a server collection, as far as subscriptions have brought them. */
export const collection = <Name extends keyof Collections>(name: Name): Collection<Collections[Name]> =>
  client.documents.collection(name)
