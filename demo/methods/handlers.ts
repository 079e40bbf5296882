import type { RemoteMethods } from '../../src/backend/call'
import type { Caller } from '../protocol/caller'

/** One handler for each method of an area; `this` tells who calls. */
export type Handlers<Methods = RemoteMethods> = {
  [Method in keyof Methods]: Methods[Method] extends (...args: infer A) => infer R
    ? (this: Caller, ...args: A) => R | Promise<R>
    : never
}
