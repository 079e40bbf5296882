const LONGEST = 400

/** Shows a place of a long page at once. What comes into sight takes its true height only then, so it is held until still. */
export function openAt(place: HTMLElement | null) {
  if (!place) return
  const start = performance.now()
  let still = 0
  const moved = new AbortController()
  const { signal } = moved
  addEventListener('pointerdown', () => moved.abort(), { signal })
  addEventListener('wheel', () => moved.abort(), { signal, passive: true })
  function hold() {
    if (signal.aborted || still > 2 || performance.now() - start > LONGEST) return moved.abort()
    const before = place!.getBoundingClientRect().top
    place!.scrollIntoView()
    still = Math.abs(place!.getBoundingClientRect().top - before) < 1 ? still + 1 : 0
    requestAnimationFrame(hold)
  }
  hold()
}
