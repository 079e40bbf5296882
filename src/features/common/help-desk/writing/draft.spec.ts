// @vitest-environment jsdom
import { expect, it } from 'vitest'
import type { HelpArticle } from '../backend'
import { articleOf, draftOf, missingIn } from './draft'

/**
 * The first paragraph is blank and the caption is no paragraph, so firstPara has to come from the
 * last one, without its bold markup.
 */
const article: Omit<HelpArticle, '_id'> = {
  type: 'ARTICLE',
  title: ' Drip <lines>',
  editorContent: '<p> </p><figure><img src="a.jpg"><figcaption>A</figcaption></figure><p>Open the <b>end</b></p>',
  category: 'PEST',
  lang: 'ta',
  keywords: ['drip', 'water'],
  isReleaseNote: true,
  firstImageUrl: 'a.jpg',
  firstPara: 'Open the end',
  customerTypesApplicableFor: ['DEMO', 'TRIAL'],
  customerCategoriesApplicableFor: ['IB_CUSTOMER'],
  cropMode: 'SPECIFIC_CROPS',
  cropsApplicableFor: ['GRAPE'],
}
const published = { isQuestion: false, asDraft: false, wasDraft: false }

it('gives back what it was given, and leaves to the server what it does not show', () => {
  // The two extra fields have no place in a draft, so they must be absent from the record.
  // toStrictEqual also fails on keys that are present but undefined, which proves that isInDraft
  // is left out here.
  const stored = { ...article, _id: 'a', visibility: 'PAID', homePagePromptsData: {} }
  expect(articleOf(draftOf(stored), published)).toStrictEqual(article)
})

it.each([
  ['a draft', { ...published, asDraft: true }, { isInDraft: true }],
  ['a draft that is published', { ...published, wasDraft: true }, { isInDraft: false }],
  ['a question', { ...published, isQuestion: true }, { type: 'FAQ' }],
])('marks %s', (_, how, marks) => {
  // An empty form still gives an empty firstImageUrl, but no firstPara key at all.
  const record = articleOf(draftOf(), how)
  expect(record).toMatchObject({ ...marks, firstImageUrl: '', keywords: [] })
  expect(record).not.toHaveProperty('firstPara')
  expect('isReleaseNote' in record).toBe(!how.isQuestion)
})

it('sends crops only where they count, and names what is missing in the order of the form', () => {
  const draft = draftOf({ ...article, _id: 'a' })
  expect(articleOf({ ...draft, cropMode: 'ALL_CROPS' }, published).cropsApplicableFor).toEqual([])
  expect(missingIn(draft, false)).toBeUndefined()
  // With three things missing at once, the customer types are named first; the next line fills
  // them in, and the crops come up before the title. A title of one space counts as missing.
  expect(missingIn({ ...draft, title: ' ', crops: [], types: [] }, false)).toBe('help_section_write_no_customer_types')
  expect(missingIn({ ...draft, title: ' ', crops: [] }, false)).toBe('help_section_write_no_crops')
  expect(missingIn({ ...draft, title: ' ' }, true)).toBe('help_section_write_faq_title_not_added_error')
})
