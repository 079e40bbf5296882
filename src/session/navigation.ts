import { shallowRef, type Ref } from 'vue'
import type { RouteLocationNormalizedLoaded, Router } from 'vue-router'
import { fetchFile } from '@/limits'
import { dropUnsaved, pageAbove, topNavigationData } from '@/notices'

/** What `main` hands over, so that any code may navigate without knowing the router. */
export interface Navigator {
  router: Router
  /** Grows when more pages become known. */
  routeCount: Ref<number>
  /** Address of the route with this name. */
  pathOfName(name: string): string | undefined
  /** Loads the addresses that come after the first page, and tells whether they are all there. */
  loadStaffRoutes(): Promise<boolean>
  /** Fetches what the page at a path needs, without going there. */
  fetchPage(path: string): void
  /** Takes the page down and runs its route again. */
  rebuildPage(): unknown
}

let navigator: Navigator | undefined
const route = shallowRef<RouteLocationNormalizedLoaded>()

export function setNavigator(given: Navigator) {
  navigator = given
  route.value = given.router.currentRoute.value
  given.router.afterEach(() => {
    // A way that another one has overtaken ends here, too.
    route.value = given.router.currentRoute.value
    backSince = 0
  })
}

/** The route that is shown: parameters, query, `meta.name` and `fullPath`. */
export const currentRoute = () => route.value
/** Tells later whether the user is still on the page of now. */
export function pageOfNow(): () => boolean {
  const path = route.value?.path
  return () => route.value?.path === path
}

export const routeName = () => (route.value?.meta.name as string | undefined) ?? ''

/** One "/" between parts and none at the end; a query is left as it is. */
export function tidyPath(target: string): string {
  const [, path = '', rest = ''] = /^([^?#]*)(.*)$/s.exec(target) ?? []
  return (`/${path}`.replace(/\/{2,}/g, '/').replace(/(.)\/$/, '$1') || '/') + rest
}

/** Goes to a path with its query (a leading "/" is optional) or to a route's name. */
export async function go(target: string, { replace = false } = {}): Promise<void> {
  if (!navigator) return
  const byName = /^[\w-]+$/.test(target) ? navigator.pathOfName(target) : undefined
  await navigator.router[replace ? 'replace' : 'push'](byName ?? tidyPath(target))
}

/** For a page that the user will most likely open next: it then opens at once. */
export const fetchPage = (path: string) => navigator?.fetchPage(path)

/** Whether the app has a page at this address. Links that lead nowhere are not drawn. */
export function isKnown(path: string): boolean {
  void navigator?.routeCount.value
  const found = navigator?.router.resolve(tidyPath(path))
  return !!found?.matched.length && !found.meta.unknown
}

export const knowAllPages = async () => (await navigator?.loadStaffRoutes()) ?? false

let isOwnStep = false
/** Whether the way back that begins was asked for by the app, not by the browser's button. */
export function takeOwnStep() {
  const was = isOwnStep
  isOwnStep = false
  return was
}

/** Steps through the history, unasked. */
export function step(by: number) {
  isOwnStep = true
  navigator?.router.go(by)
}

let backSince = 0
const SECOND_TAP_MS = 1000
/** The page before may take a moment to come: a second tap meanwhile takes no second step. */
function stepBack() {
  if (Date.now() - backSince < SECOND_TAP_MS) return
  backSince = Date.now()
  step(-1)
}

/** Back in history; without one inside the app, to where the page says, or the start. */
export function goBack() {
  if (pageAbove.value) goUp(pageAbove.value)
  else if (window.history.state?.back) stepBack()
  else void go(topNavigationData.value.lastPage || route.value?.meta.area?.back || '/', { replace: true })
}

/** To the page above this one: a step back for who came from there, and in place of this page for all others. */
export function goUp(path: string) {
  const [before] = String(window.history.state?.back).split(/[?#]/)
  if (before === path) stepBack()
  else void go(path, { replace: true })
}

/**
 * To an address of the page that led here, for who has made there what it missed: a step back, so that the page doesn't
 * stand twice in the way back. It comes in place of this page for all others.
 */
export async function goBackTo(target: string) {
  const pathOf = (address: unknown) => String(address).split(/[?#]/)[0]
  if (!navigator || pathOf(window.history.state?.back) !== pathOf(target)) return go(target, { replace: true })
  const { router } = navigator
  const stop = router.beforeEach(() => {
    stop()
    return { ...router.resolve(target), replace: true }
  })
  step(-1)
}

/** Changes query parameters of the shown address: same page, no history entry. */
export async function replaceQuery(values: Record<string, string | undefined>) {
  const shown = navigator?.router.currentRoute.value
  if (shown)
    await navigator!.router.replace({ path: shown.path, hash: shown.hash, query: { ...shown.query, ...values } })
}

/** Without the server, starting anew would leave the user with nothing. */
export const appIsReachable = () =>
  fetchFile('/index.html', { cache: 'no-store' }).then(
    (answer) => answer.ok,
    () => false,
  )

/** "soft" builds the shown page afresh, "hard" starts the whole app anew at the same address. */
export function reloadPage(mode: 'soft' | 'hard' = 'soft') {
  if (mode === 'soft') return void navigator?.rebuildPage()
  dropUnsaved()
  window.location.reload()
}
