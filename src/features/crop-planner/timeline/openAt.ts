const LONGEST = 400

/** Shows a place of a long page at once. What comes into sight takes its true height only then, so it is held until still. */
export function openAt(place: HTMLElement | null) {
  if (!place) return
  const start = performance.now()
  let still = 0
  const letGo = () => (still = Infinity)
  addEventListener('pointerdown', letGo, { once: true })
  addEventListener('wheel', letGo, { once: true, passive: true })
  function hold() {
    if (still > 2 || performance.now() - start > LONGEST) return
    const before = place!.getBoundingClientRect().top
    place!.scrollIntoView()
    still = Math.abs(place!.getBoundingClientRect().top - before) < 1 ? still + 1 : 0
    requestAnimationFrame(hold)
  }
  hold()
}
