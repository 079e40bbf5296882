import { ref } from 'vue'
import {
  createRouter,
  createWebHistory,
  isNavigationFailure,
  NavigationFailureType,
  type RouteMeta,
  type RouteRecordRaw,
} from 'vue-router'
import { resuming } from '@/backend'
import type { AreaRoute } from '@/features/routes'
import { loadCode } from '@/limits'
import { createToast, patiently, updateTopNavigationData } from '@/notices'
import { accountSettled, hasAccess, isKnown, landingPath, user } from '@/session'
import { pageTexts, t } from '@/texts'
import { registerPageComponents } from '@/ui/registry'
import { closeBeforeLeaving } from './browserBack'
import { gate, SIGN_IN } from './gates'
import { loadPage, pageKey } from './pages'

declare module 'vue-router' {
  interface RouteMeta {
    name?: string
    page?: string
    group?: AreaRoute['group']
    area?: AreaRoute
    /** The area's folder, by which its texts are found. */
    folder?: string
    unknown?: boolean
  }
}

type Areas = Record<string, AreaRoute[]>

const routesOf = (areas: Areas) =>
  Object.entries(areas).flatMap(([file, listed]) =>
    listed.map((area) => ({ ...area, folder: file.split('/').at(-2)! })),
  )
const routes = routesOf(
  import.meta.glob<AreaRoute[]>('../features/{growers,common}/*/routes.ts', { eager: true, import: 'default' }),
)
if (import.meta.env.DEV) {
  routes.push({
    path: '/gallery',
    page: 'Gallery',
    folder: 'gallery',
    group: 'public',
    load: () => registerPageComponents().then(() => import('@/ui/gallery/Gallery.vue')),
  })
}

// Names repeat between routes, so they stay out of the router, which would drop the earlier route of two.
const recordOf = ({ folder, ...area }: (typeof routes)[number]): RouteRecordRaw => ({
  path: area.path,
  component: {},
  meta: { name: area.name, page: area.page, group: area.group, area, folder },
})

export const router = createRouter({
  history: createWebHistory(),
  routes: [...routes.map(recordOf), { path: '/:unknown(.*)*', component: {}, meta: { unknown: true } }],
})

closeBeforeLeaving(router)

/** Grows when the staff's pages have come: links to them are drawn from then on. */
export const routeCount = ref(routes.length)

const TRIES = 5
async function addStaffRoutes(): Promise<boolean> {
  for (let tried = 1; ; tried++)
    try {
      const { areas, keepSavesForCustomer } = await loadCode(() => import('./staffRoutes'))
      const added = routesOf(areas).map((area) => ({ ...area, ofAllCustomers: true as const }))
      for (const route of added) router.addRoute(recordOf(route))
      routes.push(...added)
      routeCount.value = routes.length
      keepSavesForCustomer()
      return true
    } catch (error) {
      if (tried === TRIES) throw error
      await new Promise((next) => setTimeout(next, 250 * 2 ** tried))
    }
}

let staffRoutes: Promise<boolean> | undefined
/** The addresses of the staff's pages come after the first page: most phones never open one. */
export const loadStaffRoutes = () =>
  (staffRoutes ??= addStaffRoutes().catch((error) => {
    staffRoutes = undefined
    console.warn('The addresses of the staff did not load.', error)
    return false
  }))

/** What the page slot shows instead of a page. */
export const accountRefused = ref(false)
/** Counts rebuilds of the shown page. */
export const rebuilds = ref(0)
/** True from a tap until the page is there. */
export const entering = ref(false)

export const pathOfName = (name: string) =>
  (routes.find((r) => r.path === `/${name}`) ?? routes.find((r) => r.name === name))?.path

/** The code and the texts of a page. Those of the sign-in are there from the start. */
const loadWhole = ({ area, folder }: RouteMeta) =>
  Promise.all([area && loadPage(area), folder && folder !== 'sign-in' && patiently(pageTexts(folder))])

/** For a page that will soon be entered. */
export const fetchPage = (path: string) => void loadWhole(router.resolve(path).meta)

/** Fetches the page that the account will most likely open while the account itself is still on its way. */
export function fetchFirstPage() {
  const { pathname } = location
  const { area, unknown } = router.resolve(pathname).meta
  if (unknown) void loadStaffRoutes()
  if (resuming.value) fetchPage(area?.forSignedOut ? '/dashboard' : pathname)
  else fetchPage(area?.group === 'public' ? pathname : '/')
}

const instead = (path: string) => ({ ...router.resolve(path), replace: true })

router.beforeEach(async (to, from) => {
  const { area, unknown } = to.meta
  if (unknown) {
    const isComplete = await loadStaffRoutes()
    if (router.resolve(to.fullPath).meta.area) return to.fullPath
    if (!isComplete) return true
    const [settled] = await Promise.all([accountSettled(), pageTexts('router')])
    const signedOut = settled === 'signed-out'
    createToast('unknown-address', t('page_not_found'))
    return instead(signedOut ? SIGN_IN : await landingPath(user.value))
  }
  if (!area || (from.meta.area === area && to.path === from.path)) return true
  entering.value = true
  const verdict = await gate(area)
  accountRefused.value = 'refused' in verdict
  if ('to' in verdict) return instead(verdict.to)
  if (!verdict.open) return true
  const { needs = [], otherwise = '/dashboard', enter } = area
  const elsewhere = needs.every(hasAccess) ? await enter?.(to.params as Record<string, string>) : otherwise
  if (elsewhere && isKnown(elsewhere)) return instead(elsewhere)
  await loadWhole(to.meta)
  return true
})

router.afterEach((to, from, failure) => {
  // A page that sets no title has the one of its route, never that of the page before.
  const isOther = to.meta.area !== from.meta.area || pageKey(to) !== pageKey(from)
  if (!failure && isOther) updateTopNavigationData('')
  // Overtaken by another one, which is still on its way.
  if (!isNavigationFailure(failure, NavigationFailureType.cancelled)) entering.value = false
})
router.onError(() => {
  entering.value = false
})

/** Takes the shown page down and enters its route again: gates, code and state start afresh. */
export async function rebuildPage() {
  const { meta, fullPath, matched } = router.currentRoute.value
  const { area } = meta
  // The first page is still on its way: another address would overtake it.
  if (!matched.length) return
  if (!area) return void (await router.replace({ path: fullPath, force: true }))
  const verdict = await gate(area)
  if ('to' in verdict) return void (await router.replace(verdict.to))
  await loadPage(area)
  if (router.currentRoute.value.meta.area !== area) return
  accountRefused.value = !verdict.open
  rebuilds.value++
}
