import { sameValue } from '@/backend'

/**
 * What somebody has typed since the form was filled, over the record as it is now: a colleague may have changed the rest.
 * Fields of a group go together, for one of them means nothing beside the others of another record.
 */
export function rebased<Entries extends object>(
  typed: Entries,
  filled: Entries,
  now: Entries,
  groups: (keyof Entries)[][] = [],
): Entries {
  const isTouched = (field: keyof Entries) => !sameValue(typed[field], filled[field])
  const fields = Object.keys(typed) as (keyof Entries)[]
  const left = fields.filter((field) => !(groups.find((group) => group.includes(field)) ?? [field]).some(isTouched))
  return { ...typed, ...Object.fromEntries(left.map((field) => [field, now[field]])) }
}

/** The same for a list: who was added or taken out by hand, over the list as it is now. */
export function rebasedList<Entry extends { _id: string }>(typed: Entry[], filled: Entry[], now: Entry[]): Entry[] {
  const has = (list: Entry[], { _id }: Entry) => list.some((entry) => entry._id === _id)
  const added = typed.filter((entry) => !has(filled, entry) && !has(now, entry))
  return [...now.filter((entry) => has(typed, entry) || !has(filled, entry)), ...added]
}
