/**
 * Describes the help calls and what they answer, with videos and links kept by language code.
 * Merging the methods into `RemoteMethods` lets `call` check their names, arguments and results.
 */
type ByLanguage = Partial<Record<string, string>>

/** A help item in the user's language. */
export interface LocalizedTooltipDetails {
  titleKey?: { value?: string }
  descriptionKey?: { value?: string }
  videos?: ByLanguage
  primaryCTAKey?: { value?: string }
  primaryCTALinks?: ByLanguage
  secondaryCTAKey?: { value?: string }
  /** Missing when the second link leads to support. */
  secondaryCTALinks?: ByLanguage
}

/**
 * Results are written bare, though `call` hands them out as promises.
 */
export interface HelpMethods {
  getTooltipDetailsFromIdentifier(identifier: string): { status: 'ON' | 'OFF' } | undefined
  getLocalizedTooltipDetails(identifier: string): LocalizedTooltipDetails | undefined
  setTooltipMetrics(path: string, identifier: string, action: 'learnMore' | 'primaryCTA' | 'secondaryCTA'): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends HelpMethods {}
}
