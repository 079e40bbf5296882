/*
 * Publishes one article after another and checks who is offered it and who can open it. Being
 * offered depends on language and crop; opening ignores the language but still heeds the crop, so
 * the two lists of growers differ.
 */
import { expect, it } from 'vitest'
import type { HelpArticle } from '../../../src/features/common/help-desk/backend'
import { as, restoreWorld } from '../../testing'
import { alertsOf } from '../../world'
import { articleHandlers as articles } from './articles'

restoreWorld()

const writer = as('9000000032')
const audience = { type: ['PAID'], category: ['RETAIL_CUSTOMER'] }
const published: Omit<HelpArticle, '_id'> = {
  type: 'ARTICLE',
  title: 'Thinning',
  category: 'CROP',
  customerTypesApplicableFor: audience.type,
  customerCategoriesApplicableFor: audience.category,
}

/** By what they read and grow: English and grapes, Marathi and pomegranates, Kannada and bananas. */
const growers = ['9000000001', '9000000012', '9000000013']

it.each<[what: string, details: Partial<HelpArticle>, readers: string[], openers: string[]]>([
  ['in English', { lang: 'en', cropMode: 'ALL_CROPS' }, ['9000000001'], growers],
  ['in the language of a customer', { lang: 'kn' }, ['9000000013'], growers],
  [
    'about a crop',
    { lang: 'mr', cropMode: 'SPECIFIC_CROPS', cropsApplicableFor: ['KIRVO_CROP_POMEGRANATE'] },
    ['9000000012'],
    ['9000000001', '9000000012'],
  ],
  [
    'about what others grow',
    { lang: 'mr', cropMode: 'SPECIFIC_CROPS', cropsApplicableFor: ['KIRVO_CROP_GRAPE'] },
    [],
    ['9000000001'],
  ],
])('an article %s is offered to those it is for alone, and opens in any language', (_, details, readers, openers) => {
  // Each case adds its own details to the common article, and the new id links the steps that
  // follow.
  const id = articles.createNewArticle.call(writer, { ...published, ...details }) as string
  articles.newArticleNotification.call(writer, 'Thinning', id, [], details.lang!, audience)
  // An article reaches a grower in two ways, by search and by alert, and both must give the same
  // list.
  const ways: ((mobile: string) => boolean)[] = [
    (mobile) => (articles.searchArticles.call(as(mobile), 'thinning', 10) as unknown[]).length > 0,
    (mobile) => alertsOf(as(mobile).user!).some(({ article }) => article === id),
  ]
  for (const reaches of ways) expect(growers.filter(reaches)).toEqual(readers)
  // A refusal is a plain text and no error, hence the comparison. The pomegranate article in
  // Marathi opens for the first grower, who reads English, but not for the third.
  const opens = (mobile: string) => articles.getArticleById.call(as(mobile), id) !== 'ARTICLE_NOT_FOUND'
  expect(growers.filter(opens)).toEqual(openers)
  // The writer can open it in every case, even where no grower is offered it.
  expect(articles.getArticleById.call(writer, id)).toMatchObject({ title: 'Thinning' })
})
