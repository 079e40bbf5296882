import type { Publications } from '../../src/backend/call'
import type { Caller } from './caller'
import type { Document } from './mergeBox'

/** A table, as far as a publication follows it. */
export interface Followed {
  onChange(listener: () => void): () => void
}

/** Documents of one client collection, looked up anew whenever one of the tables changes. */
export interface Feed<Name = string, Doc = Document> {
  collection: Name
  tables: Followed[]
  documents(): Doc[]
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each publication states its own arguments
export type Publication = (this: Caller, ...args: any[]) => Feed[]

type FeedsOf<Documents> = {
  [Name in keyof Documents]: Feed<Name & string, Documents[Name] & Document>
}[keyof Documents]

/** One for each publication that an area declares. */
export type Feeds<Declared = Publications> = {
  [Name in keyof Declared]: Declared[Name] extends (...args: infer Given) => infer Documents
    ? (this: Caller, ...args: Given) => FeedsOf<Documents>[]
    : never
}
