/** What a refused or failed call rejects with. */
export class RemoteError extends Error {
  constructor(
    readonly error: string | number,
    readonly reason?: string,
    readonly details?: unknown,
  ) {
    super(reason ? `${reason} [${error}]` : String(error))
    this.name = 'RemoteError'
  }
}
