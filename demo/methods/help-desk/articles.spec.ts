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

it.each<[what: string, details: Partial<HelpArticle>, readers: string[]]>([
  ['in English', { lang: 'en', cropMode: 'ALL_CROPS' }, ['9000000001']],
  ['in the language of a customer', { lang: 'kn' }, ['9000000013']],
  [
    'about a crop',
    { lang: 'mr', cropMode: 'SPECIFIC_CROPS', cropsApplicableFor: ['KIRVO_CROP_POMEGRANATE'] },
    ['9000000012'],
  ],
  ['about what others grow', { lang: 'mr', cropMode: 'SPECIFIC_CROPS', cropsApplicableFor: ['KIRVO_CROP_GRAPE'] }, []],
])('an article %s is listed, opened and announced to those it is for alone', (_, details, readers) => {
  const id = articles.createNewArticle.call(writer, { ...published, ...details }) as string
  articles.newArticleNotification.call(writer, 'Thinning', id, [], details.lang!, audience)
  const ways: ((mobile: string) => boolean)[] = [
    (mobile) => (articles.searchArticles.call(as(mobile), 'thinning', 10) as unknown[]).length > 0,
    (mobile) => articles.getArticleById.call(as(mobile), id) !== 'ARTICLE_NOT_FOUND',
    (mobile) => alertsOf(as(mobile).user!).some(({ article }) => article === id),
  ]
  for (const reaches of ways) expect(growers.filter(reaches)).toEqual(readers)
  expect(articles.getArticleById.call(writer, id)).toMatchObject({ title: 'Thinning' })
})
