import type { SheetToRead, SheetInForce } from '@/ui/uploads/spreadsheets'

/** Addresses by language; English comes first. */
export type LanguageMap = Record<string, string>

/** What staff write about a place of the app. Texts are keys of the spreadsheet of help texts. */
export interface TooltipContent {
  title: string
  description: string
  videos?: LanguageMap
  primaryCTA?: string
  primaryCTALinks?: LanguageMap
  secondaryCTA?: string
  /** Without them the second button leads to support. */
  secondaryCTALinks?: LanguageMap
}

export interface TooltipRecord extends Partial<TooltipContent> {
  _id: string
  /** By this name a screen asks for it. */
  identifier: string
  screenName: string
  /** New until its details are saved; then shown to customers or not. */
  status: 'NEW' | 'ON' | 'OFF'
  /** In the list: the text of the title. */
  titleKey?: { value?: string }
}

export type HelpTextsUpload = SheetToRead & { passedDate: Date }

export interface TooltipMethods {
  getAllTooltipDetails(): TooltipRecord[]
  getTooltipDetails(id: string): TooltipRecord | undefined
  toggleTooltipStatus(id: string): void
  checkLocalizationForKeys(
    title: string,
    description: string,
    primaryCTA: string,
    secondaryCTA: string,
  ): Partial<Record<TextKeyName, boolean>>
  modifyTooltipData(content: TooltipContent, id: string, isOn?: boolean): void

  checkContextualHelpLocalizationParserInProgress(): boolean
  contextualHelpLocalizationListing(): { uploadedFileInfo?: SheetInForce }
  /** Answers with the id that goes with the file to the queue. */
  setContextualHelpLocalizationParserInProgress(upload: HelpTextsUpload): string
  queueContextualHelpLocalizationForParsing(upload: HelpTextsUpload & { insertedId: string }): void
}

export type TextKeyName = 'title' | 'description' | 'primaryCTA' | 'secondaryCTA'

declare module '@/backend/call' {
  interface RemoteMethods extends TooltipMethods {}
}
