import { markRaw, shallowReactive, type Component } from 'vue'
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import type { AreaRoute } from '@/features/routes'
import { loadCode } from '@/limits'
import { registerPageComponents } from '@/ui/registry'

const loaded = shallowReactive(new Map<string, Component>())

/** The component of a page, once its code is there. */
export const pageComponent = (page: string) => loaded.get(page)

/** Tells pages apart: another plot's is another one, another tab of the same is not. */
export function pageKey({ meta, params }: Pick<RouteLocationNormalizedLoaded, 'meta' | 'params'>) {
  const { page, keepOn = [] } = meta.area ?? {}
  const own = Object.entries(params).filter(([name]) => !keepOn.includes(name))
  return [page, ...own.flat(2)].join('/')
}

/** Loads the code of a page. A failure leaves the page open to another try. */
export async function loadPage({ page, load, group }: Pick<AreaRoute, 'page' | 'load' | 'group'>) {
  if (loaded.has(page)) return
  try {
    const [{ default: component }] = await Promise.all([loadCode(load), group !== 'public' && registerPageComponents()])
    loaded.set(page, markRaw(component))
  } catch {
    // The page slot tells.
  }
}
