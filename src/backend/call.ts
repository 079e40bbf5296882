/** Every remote method the app calls. Each area adds its own by declaration merging. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RemoteMethods {}

/** Every publication: what it is asked with, and its documents by collection. Areas add theirs in the same way. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Publications {}

type Both<Each> = (Each extends unknown ? (each: Each) => void : never) extends (both: infer All) => void ? All : never

/** The documents of every collection that some publication fills. */
export type Collections = Both<ReturnType<Publications[keyof Publications]>>

export type Args<M extends keyof RemoteMethods> = RemoteMethods[M] extends (...args: infer A) => unknown ? A : never
export type Answer<M extends keyof RemoteMethods> = RemoteMethods[M] extends (...args: never[]) => infer R ? R : never
