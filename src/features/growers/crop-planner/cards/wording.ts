import { words } from '@/features/growers/advisories'
import { hasText, t, type Params } from '@/texts'

/** What stands on a card, with the values that it names. */
export interface Wording {
  text: string
  params?: Params
}

/** An advice may be younger than the texts of the app. Keys have no blanks, sentences have. */
export const isUnknown = (key: string) => !hasText(key) && /^\S+$/.test(key)

export const tooNew = (): Wording => ({ text: t('planner_update_to_read') })

/** An advice by the key that the server names. */
export const adviceOf = (key = '', values: Params = {}): Wording => (isUnknown(key) ? tooNew() : words(t(key), values))
