const MEANT_FOR_BEFORE_MS = 400
/** A second tap lands near the first, not on it. */
const REACH = 60

let last: { x: number; y: number } | undefined
let shield: HTMLElement | undefined
let timer: ReturnType<typeof setTimeout>

/**
 * For whoever gives something under the user's finger another meaning: a tap that comes at once, where the last one was,
 * was meant for what stood there before, and is lost. What moves or goes is noticed without it.
 */
export function shieldTaps() {
  if (!last) return
  shield ??= document.createElement('i')
  shield.className = 'tap-shield'
  shield.dataset.aboveDialogs = ''
  Object.assign(shield.style, {
    position: 'fixed',
    zIndex: 'var(--layer-toast)',
    left: `${last.x - REACH}px`,
    top: `${last.y - REACH}px`,
    width: `${2 * REACH}px`,
    height: `${2 * REACH}px`,
    touchAction: 'none',
  })
  document.body.append(shield)
  clearTimeout(timer)
  timer = setTimeout(() => shield?.remove(), MEANT_FOR_BEFORE_MS)
}

/** What one taps as a whole, whatever is drawn inside. */
const wholeOf = (element?: Element) => element?.closest('a, button, label, [tabindex]') ?? element

/** Where the last tap fell, until the user does something else. */
let tapped: Element | undefined
let isWatching = false

function compare() {
  isWatching = false
  if (!last || !tapped) return
  const now = document.elementsFromPoint(last.x, last.y).find((element) => element !== shield)
  if (tapped.isConnected && (!now || tapped.contains(now) || now.contains(tapped))) return
  tapped = wholeOf(now)
  shieldTaps()
}
function compareSoon() {
  if (!tapped || isWatching) return
  isWatching = true
  requestAnimationFrame(compare)
}

function follow() {
  const changes = new MutationObserver(compareSoon)
  const forget = ({ target }: Event) => {
    if (target === shield) return
    tapped = undefined
    changes.disconnect()
  }
  addEventListener('scroll', compareSoon, { capture: true, passive: true })
  addEventListener('wheel', forget, { capture: true, passive: true })
  addEventListener('keydown', forget, true)
  addEventListener(
    'pointerdown',
    (event) => {
      last = { x: event.clientX, y: event.clientY }
      forget(event)
    },
    true,
  )
  addEventListener(
    'click',
    ({ target, detail }) => {
      // Keys click, too.
      if (!detail || target === shield || !(target instanceof Element)) return
      tapped = wholeOf(target)
      changes.observe(document.body, { childList: true, subtree: true })
    },
    true,
  )
}
if ('document' in globalThis) follow()
