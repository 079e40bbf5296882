/** The reason stands at the fields: no toast repeats it. */
export class IdentifierRefusal extends Error {
  readonly silent = true

  constructor(readonly reason: string) {
    super(reason)
  }
}
