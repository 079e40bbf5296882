import type { Customer, User } from '@/backend/records'

export interface AccountPublications {
  userData(): { users: User }
  /** The customer in context. */
  customerData(): { customer: Customer }
  /** The home organisation of staff and distributor users. */
  distributorData(): { customer: Customer }
}

export interface LanguageMethods {
  /** What each language's current table hashes to. */
  getHashOfLanguage(): { lang: string; hash: string }[]
  /** The whole current table of a language. */
  getLatestLang(code: string): { json: Record<string, string>; hash: string } | undefined
  /** Irrigation advice by message id, in the user's language; "@" marks a placeholder. */
  getAllSmartIrrigationLocalization(ids: string[]): Record<string, string>
}

declare module '@/backend/call' {
  interface RemoteMethods extends LanguageMethods {}
  interface Publications extends AccountPublications {}
}
