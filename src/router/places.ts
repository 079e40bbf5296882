import { connectionStatus } from '@/backend'
import { onSessionEnd } from '@/session'
import type { Kept } from '@/ui/useKept'

/** A page as it was left: how far it was scrolled, and what was asked of it. */
export interface Place {
  path: string
  scrollTop: number
  kept: Kept
}

export const newPlace = (path: string): Place => ({ path, scrollTop: 0, kept: new Map() })

/** The pages that led to the present one, which is the last. */
const trail: Place[] = []
onSessionEnd(() => (trail.length = 0))

/** So long (ms) a page may take to grow further. */
const PATIENCE = 15_000

/** The place of the page that follows: the old one for who comes back to it. */
export function placeAfter(left: Place, path: string): Place {
  if (trail.at(-1) !== left) trail.push(left)
  const isBuiltAnew = left.path === path
  const leadsBack = !isBuiltAnew && trail.at(-2)?.path === path
  if (isBuiltAnew || leadsBack) trail.pop()
  if (!leadsBack) trail.push(newPlace(path))
  return trail.at(-1)!
}

/**
 * Long lists fill while one nears their end: follows them down, however long the line is cut, until the user takes over
 * on the page itself.
 */
export function scrollBackTo(scrollTop: number, page: () => HTMLElement | undefined) {
  const over = new AbortController()
  const isOnPage = ({ target }: Event) => target instanceof Node && page()?.contains(target)
  for (const type of ['pointerdown', 'wheel', 'keydown'])
    addEventListener(type, (event) => isOnPage(event) && over.abort(), {
      signal: over.signal,
      capture: true,
      passive: true,
    })

  let height = 0
  let waited = 0
  let before = performance.now()
  function follow(now: number) {
    const scrolled = page()
    if (over.signal.aborted || !scrolled) return over.abort()
    scrolled.scrollTop = scrollTop
    if (scrolled.scrollHeight !== height) waited = 0
    else if (connectionStatus.value === 'connected') waited += now - before
    height = scrolled.scrollHeight
    before = now
    if (scrolled.scrollTop > scrollTop - 2 || waited > PATIENCE) over.abort()
    else requestAnimationFrame(follow)
  }
  follow(before)
}
