import { markRaw, shallowReactive, type Component } from 'vue'
import type { AreaRoute } from '@/features/routes'

const loaded = shallowReactive(new Map<string, Component>())

/** The component of a page, once its code is there. */
export const pageComponent = (page: string) => loaded.get(page)

/** Loads the code of a page. A failure leaves the page open to another try. */
export async function loadPage({ page, load }: Pick<AreaRoute, 'page' | 'load'>) {
  if (loaded.has(page)) return
  try {
    loaded.set(page, markRaw((await load()).default))
  } catch (error) {
    console.warn(`The code of ${page} did not load.`, error)
  }
}
