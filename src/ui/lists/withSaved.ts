const idOf = (one: object) => (one as { _id?: unknown })._id

/** A list after a save, for `renew`: with what was saved in the place of what it replaces, or at the end. */
export const withSaved = <T extends object>(list: readonly T[], saved: T, keyOf: (one: T) => unknown = idOf): T[] =>
  list.some((one) => keyOf(one) === keyOf(saved))
    ? list.map((one) => (keyOf(one) === keyOf(saved) ? saved : one))
    : [...list, saved]
