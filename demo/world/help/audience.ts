import type { User } from '../../../src/backend/records'
import type { HelpArticle } from '../../../src/features/common/help-desk/backend'
import { cropOf } from '../crops/growth'
import { LANGUAGES } from '../languages'
import { ownPlots } from '../people/access'
import { customers, languageOf } from '../people/customers'

export const cropsGrownBy = (user: User) => ownPlots(user).map((plot) => cropOf(plot)?.crop.cropIdentifier ?? '')

/** The app is in English for whom it has no texts. */
export function readingLanguage(user: User) {
  const language = languageOf(user)
  return LANGUAGES.some((code) => code === language) ? language : 'en'
}

/** Whether somebody may open an article, in whatever language it is: writers all, staff whatever is published. */
export function mayOpen(user: User, article: HelpArticle | undefined) {
  if (!article || user.roles?.includes('MANAGE_ARTICLES')) return !!article
  if (article.isInDraft) return false
  const { type = '', category = '' } = customers.get(user.customer) ?? {}
  if (type === 'SUPPORT' || type === 'DISTRIBUTOR') return true
  const { customerTypesApplicableFor: types, customerCategoriesApplicableFor: categories, cropMode } = article
  return (
    (types?.includes(type) ?? true) &&
    (categories?.includes(category) ?? true) &&
    (cropMode !== 'SPECIFIC_CROPS' || cropsGrownBy(user).some((crop) => article.cropsApplicableFor?.includes(crop)))
  )
}

/** Whether an article is listed and announced to somebody: what is in their language, and all to writers. */
export const isArticleFor = (user: User, article: HelpArticle | undefined) =>
  mayOpen(user, article) &&
  (user.roles?.includes('MANAGE_ARTICLES') || (article?.lang ?? 'en') === readingLanguage(user))
