import type { Right, User } from '../../src/backend/records'
import { RemoteError } from '../../src/errors'

/** What the server knows about one open line. */
export interface Line {
  readonly id: string
  readonly address: string
  /** Of the server, as this phone reaches it: stored files need a whole address. */
  readonly origin: string
  /** Stays the same for a phone whose line breaks and comes back, also from another network. */
  visitor: string
  /** The login under which the line is signed in. */
  token?: string
}

/** `this` of every method and publication. */
export interface Caller {
  readonly userId: string | undefined
  readonly user: User | undefined
  readonly line: Line
  setUserId(id: string | undefined): void
  /** Whether the caller holds one of these rights. */
  may(...rights: Right[]): boolean
  /** The signed-in user, or the call ends here. */
  signedIn(): User
  /** The signed-in user if they hold one of these rights, or the call ends here. */
  need(...rights: Right[]): User
  /** Ends the call with an error; the reason is shown to the user. */
  fail(error: string | number, reason?: string): never
}

export function fail(error: string | number, reason?: string): never {
  throw new RemoteError(error, reason)
}
