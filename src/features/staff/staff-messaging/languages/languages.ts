import { LANGUAGES } from '@/texts'

export interface LanguageOption {
  label: string
  value: string
  /** Its box can be neither ticked nor unticked. */
  disabledOption?: boolean
}

/** The languages of what staff write. English is always there. */
export const LANGUAGE_OPTIONS: readonly LanguageOption[] = LANGUAGES.map(({ code, name }) => ({
  label: name,
  value: code,
  disabledOption: code === 'en',
}))

/** What is written once for several languages. */
export interface LanguageGroup {
  id: string
  languages: readonly string[]
}

const MOST_GROUPS = LANGUAGES.length + 1

type Groups = readonly LanguageGroup[]

const isHeld = (groups: Groups, value: string) => groups.some(({ languages }) => languages.includes(value))

export const heldLanguages = (groups: Groups) => LANGUAGE_OPTIONS.filter(({ value }) => isHeld(groups, value))

/** Its own ones, then those that no group holds. */
export const offeredTo = (group: LanguageGroup, groups: Groups) => [
  ...LANGUAGE_OPTIONS.filter(({ value }) => group.languages.includes(value)),
  ...LANGUAGE_OPTIONS.filter(({ value }) => !isHeld(groups, value)),
]

export const mayAddGroup = (groups: Groups) =>
  groups.length < MOST_GROUPS && heldLanguages(groups).length < LANGUAGE_OPTIONS.length

/** A random UUID, also where the page came over an open line. */
export const newId = () =>
  '10000000-1000-4000-8000-100000000000'.replace(/[018]/g, (digit) =>
    (Number(digit) ^ (crypto.getRandomValues(new Uint8Array(1))[0]! & (15 >> (Number(digit) / 4)))).toString(16),
  )
