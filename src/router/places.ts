/** The pages that led to the present one, each with how far it was scrolled. */
const trail: { path: string; scrollTop: number }[] = []

/** So long (ms) a page may take to become as long as it was. */
const PATIENCE = 5000

/** Notes how a page is left for another; tells how far that one was scrolled, if one comes back to it. */
export function placeAfter(from: string, scrollTop: number, to: string): number {
  if (trail.at(-1)?.path !== from) trail.push({ path: from, scrollTop })
  trail.at(-1)!.scrollTop = scrollTop
  if (from === to) return 0
  if (trail.at(-2)?.path === to) trail.pop()
  else trail.push({ path: to, scrollTop: 0 })
  return trail.at(-1)!.scrollTop
}

/** Long lists fill while one nears their end: follows it down, until the user takes over. */
export function scrollBackTo(page: HTMLElement, scrollTop: number) {
  const end = performance.now() + PATIENCE
  const over = new AbortController()
  for (const type of ['pointerdown', 'wheel', 'keydown'])
    addEventListener(type, () => over.abort(), { signal: over.signal, capture: true, passive: true })

  function follow() {
    if (over.signal.aborted) return
    page.scrollTop = scrollTop
    if (page.scrollTop > scrollTop - 2 || performance.now() > end || !page.isConnected) over.abort()
    else requestAnimationFrame(follow)
  }
  follow()
}
