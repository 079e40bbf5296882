import type { PromptData } from '../backend'

/** What the form holds; what the stored record lacks is empty. */
export type PromptDraft = Omit<PromptData, 'expiryDate'> & { expiryDate: Date | null }

export const draftOf = (stored: Partial<PromptData> = {}): PromptDraft => ({
  customerTypes: stored.customerTypes,
  customerCategories: stored.customerCategories,
  languages: stored.languages,
  cropMode: stored.cropMode ?? 'ALL_CROPS',
  crops: stored.crops,
  expiryDate: stored.expiryDate ?? null,
  type: stored.type ?? 'NO_IMAGE',
  imgUrl: stored.imgUrl,
  tag: stored.tag ?? '',
  description: stored.description ?? '',
})

/** What was chosen for another mode or template stays at home. */
export function promptDataOf({ crops, imgUrl, ...draft }: PromptDraft): PromptData {
  return {
    ...draft,
    expiryDate: draft.expiryDate!,
    ...(draft.cropMode === 'SPECIFIC_CROPS' && { crops }),
    ...(draft.type === 'IMAGED' && { imgUrl }),
  }
}
