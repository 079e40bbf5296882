import type { Caller } from './caller'
import type { Document } from './mergeBox'

/** A table, as far as a publication follows it. */
export interface Followed {
  onChange(listener: () => void): () => void
}

/** Documents of one client collection, looked up anew whenever one of the tables changes. */
export interface Feed {
  collection: string
  tables: Followed[]
  documents(): Document[]
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each publication states its own arguments
export type Publication = (this: Caller, ...args: any[]) => Feed[]
