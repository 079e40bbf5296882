/*
 * Turns a stored article or question into what the form holds, names the first gap in it, and
 * builds the record to store from it. Missing fields get defaults on the way in; on the way out,
 * the picture and paragraph for lists are derived from the markup, and flags that don't apply are
 * left out.
 */
import type { HelpArticle } from '../backend'

/**
 * articleOf stores choices in this order and drops values not listed: TRIAL, DEMO becomes DEMO,
 * TRIAL.
 */
export const CUSTOMER_TYPES = ['DEMO', 'PAID', 'TRIAL']
export const CUSTOMER_CATEGORIES = ['RETAIL_CUSTOMER', 'IB_CUSTOMER']

/** An article or question as the form holds it. */
export interface Draft {
  title: string
  body: string
  category: string
  lang: string
  types: string[]
  categories: string[]
  cropMode: 'ALL_CROPS' | 'SPECIFIC_CROPS'
  crops: string[]
  isReleaseNote: boolean
  keywords: string[]
}

export const draftOf = (article?: HelpArticle): Draft => ({
  title: article?.title ?? '',
  body: article?.editorContent ?? '',
  category: article?.category ?? 'VIDEOTUTORIAL',
  lang: article?.lang ?? 'en',
  types: article?.customerTypesApplicableFor ?? [],
  categories: article?.customerCategoriesApplicableFor ?? [],
  cropMode: article?.cropMode ?? 'ALL_CROPS',
  crops: article?.cropsApplicableFor ?? [],
  isReleaseNote: article?.isReleaseNote ?? false,
  keywords: article?.keywords ?? [],
})

/** What is still missing, as a text key. */
export function missingIn({ title, types, categories, cropMode, crops }: Draft, isQuestion: boolean) {
  // The first gap wins, so the order of these checks decides which message shows.
  if (!types.length) return 'help_section_write_no_customer_types'
  if (!categories.length) return 'help_section_write_no_customer_categories'
  if (cropMode === 'SPECIFIC_CROPS' && !crops.length) return 'help_section_write_no_crops'
  if (title.trim()) return undefined
  return isQuestion ? 'help_section_write_faq_title_not_added_error' : 'help_section_write_title_not_added_error'
}

interface Saved {
  isQuestion: boolean
  asDraft: boolean
  /** It was a draft until now. */
  wasDraft: boolean
}

/** The record to store. Lists show its first picture and paragraph. */
export function articleOf(draft: Draft, { isQuestion, asDraft, wasDraft }: Saved): Omit<HelpArticle, '_id'> {
  const { body } = new DOMParser().parseFromString(draft.body, 'text/html')
  // Blank paragraphs trim to an empty string and are skipped: "<p> </p><p>Open</p>" gives "Open".
  // If none has text, the key is left out below.
  const firstPara = [...body.querySelectorAll('p')].map(({ textContent }) => textContent?.trim()).find(Boolean)
  const inOrder = (all: string[], chosen: string[]) => all.filter((value) => chosen.includes(value))
  // The body is stored as written; the parsed page is only read. isInDraft is true for a draft,
  // false when a former draft is published, and absent otherwise.
  return {
    editorContent: draft.body,
    title: draft.title,
    type: isQuestion ? 'FAQ' : 'ARTICLE',
    category: draft.category,
    lang: draft.lang,
    cropMode: draft.cropMode,
    customerTypesApplicableFor: inOrder(CUSTOMER_TYPES, draft.types),
    customerCategoriesApplicableFor: inOrder(CUSTOMER_CATEGORIES, draft.categories),
    cropsApplicableFor: draft.cropMode === 'SPECIFIC_CROPS' ? draft.crops : [],
    ...((asDraft || wasDraft) && { isInDraft: asDraft }),
    ...(!isQuestion && { isReleaseNote: draft.isReleaseNote }),
    firstImageUrl: body.querySelector('img')?.getAttribute('src') ?? '',
    ...(firstPara && { firstPara }),
    keywords: draft.keywords,
  }
}
