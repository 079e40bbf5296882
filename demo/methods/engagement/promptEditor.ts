/*
 * Puts a card for an article on the home page, changes it and takes it off again. The card is a
 * row of its own, while the article carries a copy of its expiry date, so each method that writes
 * the one also writes the other through mark. Every method asks for the right to manage articles
 * before it reads anything.
 */
import { randomUUID } from 'node:crypto'
import type { ArticleCategory, PromptData, PromptEditorMethods } from '../../../src/features/common/engagement/backend'
import { articles, homePagePrompts, noteChange } from '../../world'
import type { Handlers } from '../handlers'

/**
 * Gives undefined when the article has no card. Inserting relies on that to keep an article to one
 * card at a time.
 */
const promptOf = (articleId: unknown) =>
  homePagePrompts.find((prompt) => prompt.promptType === 'IN_APP_PROMPT' && prompt.articleId === articleId)[0]

/** Staff see in the list of articles which are on the home page, and for how long. */
const mark = (articleId: string, expiryDate?: Date) =>
  articles.update(articleId, { homePagePromptsData: expiryDate && { expiryDate } })

export const promptEditor: Handlers<PromptEditorMethods> = {
  getHomePagePropmtForArtice(articleId) {
    this.need('MANAGE_ARTICLES')
    const found = promptOf(articleId)
    return found && { _id: found._id, promptData: found.promptData as PromptData }
  },

  insertHomePagePrompt(promptData, articleId) {
    this.need('MANAGE_ARTICLES')
    const { _id, category, type, isInDraft } = articles.get(articleId) ?? this.fail(404, 'Unknown article')
    // Drafts, other types and articles that already have a card are refused before anything is
    // stored.
    if (type !== 'ARTICLE' || isInDraft || promptOf(_id)) this.fail(409, 'Not possible')
    homePagePrompts.insert({
      _id: randomUUID(),
      promptType: 'IN_APP_PROMPT',
      articleId: _id,
      category: category as ArticleCategory,
      promptData,
    })
    mark(_id, promptData.expiryDate)
    noteChange(this, 'ADD_HOME_PAGE_PROMPT', { _id }, { entity: { ...promptData } })
  },

  updateHomePagePrompt(promptId, promptData) {
    this.need('MANAGE_ARTICLES')
    const prompt = homePagePrompts.get(promptId)
    if (prompt?.promptType !== 'IN_APP_PROMPT') return this.fail(404, 'Unknown banner')
    // The old value is picked up before the update, so that the note can hold both sides of the
    // change.
    const change = { oldValue: prompt.promptData, newValue: promptData }
    homePagePrompts.update(promptId, { promptData })
    noteChange(this, 'EDIT_HOME_PAGE_PROMPT', { _id: prompt.articleId }, { entity: change })
    mark(prompt.articleId, promptData.expiryDate)
  },

  removeHomePagePromptForArticle(promptId) {
    this.need('MANAGE_ARTICLES')
    const prompt = homePagePrompts.get(promptId)
    if (prompt?.promptType !== 'IN_APP_PROMPT') return this.fail(404, 'Unknown banner')
    homePagePrompts.remove(promptId)
    // Without a date, mark sets homePagePromptsData to undefined, and the article no longer counts
    // as shown.
    mark(prompt.articleId)
  },
}
