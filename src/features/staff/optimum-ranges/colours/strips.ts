import type { StatusColourRecord } from '../backend'

/** As typed. */
export interface Strip {
  status: string
  colour: string
}

export type Code = Pick<StatusColourRecord, 'key' | 'colour'>

/** What goes out: an empty strip is left out, and one that lacks a part keeps all from being sent. */
export const codesOf = (strips: readonly Strip[]): Code[] =>
  strips.flatMap(({ status, colour }) => (status || colour ? [{ key: status, colour }] : []))

export const isWhole = ({ key, colour }: Code) => !!key && /^#([A-Fa-f0-9]{6}|[A-Fa-f0-9]{3})$/.test(colour)

/** Strips are known by their status: with one go all that have the same. */
export function withoutStatus(before: readonly Strip[], left: readonly Strip[]) {
  const gone = before.find((strip) => !left.includes(strip))
  return before.filter(({ status }) => status !== gone?.status)
}
