import type { User } from '../../../src/backend/records'
import type { HelpArticle } from '../../../src/features/common/help-desk/backend'
import { cropOf } from '../crops/growth'
import { LANGUAGES } from '../languages'
import { ownPlots } from '../people/access'
import { customers, languageOf } from '../people/customers'
import { articles } from './articles'

export const cropsGrownBy = (user: User) => ownPlots(user).map((plot) => cropOf(plot)?.crop.cropIdentifier ?? '')

/** The app is in English for whom it has no texts. */
export function readingLanguage(user: User) {
  const language = languageOf(user)
  return LANGUAGES.some((code) => code === language) ? language : 'en'
}

/** Whether an article is for somebody: writers read all, staff whatever is published in their language. */
export function isArticleFor(user: User, article: HelpArticle) {
  if (user.roles?.includes('MANAGE_ARTICLES')) return true
  if (article.isInDraft || (article.lang ?? 'en') !== readingLanguage(user)) return false
  const { type = '', category = '' } = customers.get(user.customer) ?? {}
  if (type === 'SUPPORT' || type === 'DISTRIBUTOR') return true
  const { customerTypesApplicableFor: types, customerCategoriesApplicableFor: categories, cropMode } = article
  return (
    (types?.includes(type) ?? true) &&
    (categories?.includes(category) ?? true) &&
    (cropMode !== 'SPECIFIC_CROPS' || cropsGrownBy(user).some((crop) => article.cropsApplicableFor?.includes(crop)))
  )
}

/** For what leads to an article: an alert, or a card on the home page. */
export function mayRead(user: User, articleId: string) {
  const article = articles.get(articleId)
  return !!article && isArticleFor(user, article)
}
