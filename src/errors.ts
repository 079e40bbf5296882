/** What a refused or failed call rejects with. */
export class RemoteError extends Error {
  /** No toast tells of it: the call belonged to a user who has signed out, or to another customer. */
  silent = false

  constructor(
    readonly error: string | number,
    readonly reason?: string,
    readonly details?: unknown,
  ) {
    super(reason ? `${reason} [${error}]` : String(error))
    this.name = 'RemoteError'
  }
}

/** Nobody has refused anything: the way to the backend, or to another host, is to blame. */
export class LineError extends RemoteError {}

/** The line ended, or stayed silent for too long, before an answer came. */
export const NO_ANSWER = 'no-answer'
/** The call was given up before it went out. */
export const NOT_SENT = 'not-sent'
/** The same, and its page holds the entries still and says itself how they can be sent. */
export const HELD_BY_PAGE = 'held-by-page'

export const unanswered = () => new LineError(NO_ANSWER, 'no_answer_error')
/** There was no line for so long. */
export const notSent = () => new LineError(NOT_SENT, 'not_sent_error')

/** Ends what a user who has left had under way. */
export function signedOut() {
  const error = new RemoteError('signed-out', 'maybe_not_saved_help')
  error.silent = true
  return error
}

/** Backends send a record; whatever else comes still has to fail the call. */
export function remoteError(sent: unknown): RemoteError {
  if (typeof sent !== 'object' || !sent) return new RemoteError(typeof sent === 'string' ? sent : 500)
  const { error = 500, reason, message, details } = sent as Record<string, unknown>
  return new RemoteError(error as string, (reason ?? message) as string | undefined, details)
}

/** Whether the backend says no. Any other error tells of trouble on the way, and passes. */
export const isRefusal = ({ error }: RemoteError) => [401, 403].includes(Number(error))

/** A fault in the app that was caught, like one that nobody catches: users read a general sentence, developers all. */
export function reportFault(error: unknown) {
  if (error instanceof TypeError) globalThis.reportError?.(error)
}

/** What can be made of rows that came from outside. One that can't, since it lacks a part, is left out alone. */
export function makeEach<Row, Made>(rows: readonly Row[] = [], make: (row: Row) => Made): Made[] {
  return rows.flatMap((row) => {
    try {
      return [make(row)]
    } catch (error) {
      console.warn(error)
      return []
    }
  })
}
