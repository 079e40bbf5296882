/** A number of entries, or of a page, as a client names it: what is none counts as 0. */
export const countOf = (value: unknown) => Math.max(0, Math.trunc(Number(value) || 0))
