/*
 * Checks which languages a group may choose from and when another group may be added.
 */
import { expect, test } from 'vitest'
import { heldLanguages, LANGUAGE_OPTIONS, mayAddGroup, newId, offeredTo } from './languages'

const group = (...languages: string[]) => ({ id: newId(), languages })
const values = (options: { value: string }[]) => options.map(({ value }) => value)

test('a language is offered to the group that has it, or to all while none has it', () => {
  const groups = [group('hi', 'en'), group('kn'), group()]
  expect(values(heldLanguages(groups))).toEqual(['en', 'hi', 'kn'])
  // Own languages come first, in the order of `LANGUAGE_OPTIONS` rather than of the group, so 'en'
  // precedes 'hi'; 'kn' is held elsewhere and missing.
  expect(values(offeredTo(groups[0]!, groups))).toEqual(['en', 'hi', 'mr', 'ta', 'te', 'gu'])
  expect(values(offeredTo(groups[2]!, groups))).toEqual(['mr', 'ta', 'te', 'gu'])
})

test('groups are added until every language is taken, and to eight at most', () => {
  expect(mayAddGroup([group('en')])).toBe(true)
  expect(mayAddGroup([group(...values([...LANGUAGE_OPTIONS]))])).toBe(false)
  // Empty groups hold no language, so only their number counts here: seven leave room for one
  // more.
  expect(mayAddGroup(Array.from({ length: 7 }, () => group()))).toBe(true)
  expect(mayAddGroup(Array.from({ length: 8 }, () => group()))).toBe(false)
})
