/*
 * Offers articles and FAQ to readers and lets those with the right write, change and announce
 * them. Lists start from `listed`, which keeps what is meant for the caller, and then narrow by
 * category, words and page. Opening by id asks `mayOpen` instead, so an article can be opened
 * without being listed. Managing works on the same collection behind its own right.
 */
import { randomUUID } from 'node:crypto'
import type { ArticleMethods, Audience, HelpArticle } from '../../../src/features/common/help-desk/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { articles, cropKinds, customers, homePagePrompts, isArticleFor, mayOpen, newAlerts } from '../../world'
import type { Handlers } from '../handlers'
import { whole } from '../shared/addresses'

const PAGE = 10

const listed = (caller: Caller, type: HelpArticle['type']) =>
  articles
    .find((article) => article.type === type && isArticleFor(caller.signedIn(), article))
    .map((article) => recordOf(caller, article))

/**
 * Puts the addresses of text and image through `whole` for this caller; the stored article stays
 * as it is.
 */
const recordOf = (caller: Caller, article: HelpArticle): HelpArticle => ({
  ...article,
  editorContent: whole(caller, article.editorContent ?? ''),
  firstImageUrl: whole(caller, article.firstImageUrl ?? ''),
})

/** Drip, dripping, DRIP. */
const matching = (found: HelpArticle[], text: unknown) => {
  // Empty or absent text becomes '', which every title contains, so nothing is filtered out. Tags
  // give way to a space, so that a search for 'div' does not hit markup and words on both sides of
  // a tag do not run together.
  const words = String(text ?? '').toLowerCase()
  return found.filter(({ title, keywords, editorContent }) =>
    [title, editorContent?.replace(/<[^>]+>/g, ' '), ...(keywords ?? [])].some((part) =>
      part?.toLowerCase().includes(words),
    ),
  )
}

/**
 * A list of types is taken literally, so a TRIAL customer needs TRIAL in it. A single word is
 * looser: there TRIAL counts as PAID, and 'ALL' takes in everyone.
 */
const reaches = (audience: Audience, { type = '', category = '' }: { type?: string; category?: string }) =>
  typeof audience === 'object'
    ? audience.type.includes(type) && audience.category.includes(category)
    : audience === 'ALL' || audience === (type === 'TRIAL' ? 'PAID' : type)

export const articleHandlers: Handlers<ArticleMethods> = {
  getArticleCounts() {
    const counts = new Map<string, number>()
    const { type } = customers.get(this.signedIn().customer) ?? {}
    const meant = type === 'TRIAL' ? 'PAID' : type
    // Visibility limits only what is counted here. An article without it counts for everybody, and
    // those who manage articles count them all.
    const seen = listed(this, 'ARTICLE').filter(
      ({ visibility }) => !visibility || visibility === meant || this.may('MANAGE_ARTICLES'),
    )
    for (const { category = 'OTHER' } of seen) counts.set(category, (counts.get(category) ?? 0) + 1)
    return [...counts].map(([_id, count]) => ({ _id, count }))
  },

  getAllFAQ() {
    return listed(this, 'FAQ')
  },

  searchArticles(text, limit) {
    // The limit is held between 0 and 500: 900 gives 500, while -5 or 'abc' gives 0 and so an
    // empty list.
    return matching(listed(this, 'ARTICLE'), text).slice(0, Math.min(Math.max(Number(limit) || 0, 0), 500))
  },

  getHelpSectionArticlesForUser(text, offset, category) {
    const first = countOf(offset)
    const found = listed(this, 'ARTICLE').filter((article) => !category || article.category === category)
    // Words are matched before the cut, so the offset counts hits: from 10 it gives hits 10 to 19.
    return matching(found, text)
      .slice(first, first + PAGE)
      .map((article) => (this.may('MANAGE_ARTICLES') ? article : { ...article, homePagePromptsData: undefined }))
  },

  getArticleById(id) {
    const article = articles.get(String(id))
    // Unknown and forbidden look the same to the caller, and the page has to compare with this
    // text.
    return article && mayOpen(this.signedIn(), article) ? recordOf(this, article) : 'ARTICLE_NOT_FOUND'
  },

  createNewArticle(article) {
    this.need('MANAGE_ARTICLES')
    // The new id comes last and replaces any that the input brings along.
    return articles.insert({ ...article, _id: randomUUID() })._id
  },

  updateArticle(article, id) {
    this.need('MANAGE_ARTICLES')
    // Here too the id goes last, so the content cannot move the article to another id.
    return !!articles.update(id, { ...article, _id: id }) || this.fail(404, 'article_view_article_does_not_exist')
  },

  deleteArticle(id) {
    this.need('MANAGE_ARTICLES')
    articles.remove(id)
    // In-app prompts that point to the article go with it, or they would lead nowhere. Other
    // prompts stay.
    for (const prompt of homePagePrompts.find((each) => each.promptType === 'IN_APP_PROMPT' && each.articleId === id))
      homePagePrompts.remove(prompt._id)
    return true
  },

  getAllCropsForHomePagePromptControl() {
    this.need('MANAGE_ARTICLES')
    return cropKinds.all().map(({ identifier, crop }) => ({ value: identifier, label: crop }))
  },

  newArticleNotification(title, id, _keywords, _lang, audience) {
    this.need('MANAGE_ARTICLES')
    const { _id } = articles.get(id) ?? this.fail(404, 'article_view_article_does_not_exist')
    // Makes one alert for each customer, not for each user. `reaches` looks at type and category
    // alone; crop and language play no part here.
    for (const customer of customers.all().filter((each) => reaches(audience, each)))
      newAlerts.insert({
        _id: randomUUID(),
        customer: customer._id,
        type: 'NEW_KIRVO_ARTICLE',
        datetime: new Date(),
        article: _id,
        title: String(title),
      })
  },
}
