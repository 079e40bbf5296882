export interface LanguageOption {
  label: string
  value: string
  /** Its box can be neither ticked nor unticked. */
  disabledOption?: boolean
}

/** The languages of what staff write, in the order in which they are offered. English is always there. */
export const LANGUAGES: readonly LanguageOption[] = [
  { label: 'English', value: 'en', disabledOption: true },
  { label: 'Hindi', value: 'hi' },
  { label: 'Tamil', value: 'ta' },
  { label: 'Telugu', value: 'te' },
  { label: 'Gujarati', value: 'gu' },
  { label: 'Marathi', value: 'mr' },
  { label: 'Kannada', value: 'kn' },
]

/** What is written once for several languages. */
export interface LanguageGroup {
  id: string
  languages: readonly string[]
}

/** One more than there are languages. */
const MOST_GROUPS = 8

type Groups = readonly LanguageGroup[]

const isHeld = (groups: Groups, value: string) => groups.some(({ languages }) => languages.includes(value))

export const heldLanguages = (groups: Groups, all = LANGUAGES) => all.filter(({ value }) => isHeld(groups, value))

/** Its own ones, then those that no group holds. */
export const offeredTo = (group: LanguageGroup, groups: Groups, all = LANGUAGES) => [
  ...all.filter(({ value }) => group.languages.includes(value)),
  ...all.filter(({ value }) => !isHeld(groups, value)),
]

export const mayAddGroup = (groups: Groups, all = LANGUAGES) =>
  groups.length < MOST_GROUPS && heldLanguages(groups, all).length < all.length

/** A random UUID, also where the page came over an open line. */
export const newId = () =>
  '10000000-1000-4000-8000-100000000000'.replace(/[018]/g, (digit) =>
    (Number(digit) ^ (crypto.getRandomValues(new Uint8Array(1))[0]! & (15 >> (Number(digit) / 4)))).toString(16),
  )
