// @vitest-environment node
import { expect, test } from 'vitest'
import type { PromptData } from '../../../src/features/common/engagement/backend'
import { as } from '../../testing'
import { methods } from '../index'

const staff = as('9000000032')

test('the card of an article is for whom staff mean, whatever they read, and goes with the article', async () => {
  const id = await methods.createNewArticle.call(staff, { type: 'ARTICLE', title: 'Frost', category: 'WEATHER' })
  // The card lists just 'mr', which must not hide it from the reader below. It runs out in an hour
  // (3,600,000 ms), so it is still current when it is looked for.
  const promptData: PromptData = {
    type: 'NO_IMAGE',
    description: 'Cover your vines',
    customerTypes: ['PAID'],
    customerCategories: ['RETAIL_CUSTOMER'],
    languages: ['mr'],
    cropMode: 'ALL_CROPS',
    expiryDate: new Date(Date.now() + 3_600_000),
  }
  await methods.insertHomePagePrompt.call(staff, promptData, id)
  // Asks afresh on each call, before and after the deletion. Cards of another kind turn into
  // false, so they cannot match the id.
  const seen = async () =>
    (await methods.getActiveHomePagePromptsForCustomer.call(as('9000000012'))).map(
      (card) => card.promptType === 'IN_APP_PROMPT' && card.articleId,
    )
  expect(await seen()).toContain(id)
  await methods.deleteArticle.call(staff, id)
  expect(await seen()).not.toContain(id)
})
