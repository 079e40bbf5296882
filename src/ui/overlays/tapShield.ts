const MEANT_FOR_BEFORE_MS = 400
/** A second tap lands near the first, not on it. */
const REACH = 60

let last: { x: number; y: number } | undefined
globalThis.addEventListener?.('pointerdown', ({ clientX: x, clientY: y }) => (last = { x, y }), true)

let shield: HTMLElement | undefined
let timer: ReturnType<typeof setTimeout>

/**
 * For whoever puts something new under the user's finger: a tap that comes at once, where the last one was, was meant
 * for what stood there before, and is lost.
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
