/** Every remote method the app calls. Each area adds its own by declaration merging. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RemoteMethods {}

export type Args<M extends keyof RemoteMethods> = RemoteMethods[M] extends (...args: infer A) => unknown ? A : never
export type Answer<M extends keyof RemoteMethods> = RemoteMethods[M] extends (...args: never[]) => infer R ? R : never
