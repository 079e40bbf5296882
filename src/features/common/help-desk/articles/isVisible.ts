import { computed } from 'vue'
import { customer, hasAccess } from '@/session'
import type { Pages } from '@/ui/lists/pages'
import type { HelpArticle } from '../backend'

/** Some articles are for those who pay, or for those who try the service. Who tries it for longer counts as paying. */
export function isVisible({ visibility }: HelpArticle): boolean {
  if (!visibility || hasAccess('MANAGE_ARTICLES')) return true
  const type = customer.value?.type
  return visibility === (type === 'TRIAL' ? 'PAID' : type) && (visibility === 'PAID' || visibility === 'DEMO')
}

/** A list without the articles that are for others: where all are, it is empty. */
export const onlyVisible = (pages: Pages<HelpArticle>): Pages<HelpArticle> => ({
  ...pages,
  items: computed(() => pages.items.value.filter(isVisible)),
})
