import { onScopeDispose, ref, watch, type Ref } from 'vue'
import { onBack } from './backStack'

interface Layer {
  root: HTMLElement
  level: number
}

const layers: Layer[] = []
let muted: HTMLElement[] = []

/** Only the top layer can be reached, read and scrolled; toasts (`data-above-dialogs`) always are. */
function isolateTop() {
  for (const element of muted) element.inert = false
  muted = []
  const top = layers.at(-1)?.root
  for (let node = top; node && node !== document.body; node = node.parentElement ?? undefined) {
    for (const other of node.parentElement?.children ?? []) {
      if (other === node || !(other instanceof HTMLElement) || other.inert || 'aboveDialogs' in other.dataset) continue
      other.inert = true
      muted.push(other)
    }
  }
  document.body.classList.toggle('modal-opened', !!top)
}

let named = 0

/** A dialog without a name of its own is called by its first heading. Returns how to take the name back. */
function nameByHeading(root: HTMLElement) {
  if (root.hasAttribute('aria-label') || root.hasAttribute('aria-labelledby')) return
  const heading = root.querySelector('h1, h2, h3, legend, label') ?? root
  heading.id ||= `overlay-${++named}`
  root.setAttribute('aria-labelledby', heading.id)
  return () => root.removeAttribute('aria-labelledby')
}

interface Options {
  /** Without it the layer is open as long as its element exists. */
  shown?: () => boolean
  /** The phone's back button. Without it a press does nothing while the layer is on top. */
  back?: () => void
  /** Escape does the same as the back button. */
  escape?: boolean
  /** Stacking level: that of the theme's `--layer-…` or a number. What is open already always lies below. */
  level?: () => string | number
  /** A page of its own: the phone's back button passes by. */
  frame?: boolean
}

const levelOf = (level: string | number) =>
  Number(typeof level === 'number' ? level : getComputedStyle(document.body).getPropertyValue(`--layer-${level}`))

/**
 * What every dialog, sheet and full-screen frame has in common: it takes the focus and gives it back, nothing behind
 * it can be reached or scrolled, and the back button closes it. Returns the level for its `z-index`.
 */
export function useOverlay(
  root: Readonly<Ref<HTMLElement | null | undefined>>,
  { shown = () => true, back, escape, level = () => 'dialog', frame }: Options = {},
) {
  const zIndex = ref(levelOf(level()))
  let close: (() => void) | undefined

  function open(element: HTMLElement) {
    const before = document.activeElement as HTMLElement | null
    const layer = { root: element, level: Math.max(levelOf(level()), (layers.at(-1)?.level ?? -1) + 1) }
    zIndex.value = layer.level
    layers.push(layer)
    isolateTop()
    const unname = frame ? undefined : nameByHeading(element)
    if (!element.contains(document.activeElement)) {
      ;(element.querySelector<HTMLElement>('[autofocus]') ?? element).focus({ preventScroll: true })
    }

    const leaveBackStack = frame ? undefined : onBack(() => back?.())
    const onKey = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented && layers.at(-1) === layer) back?.()
    }
    if (escape) document.addEventListener('keydown', onKey)

    close = () => {
      close = undefined
      document.removeEventListener('keydown', onKey)
      leaveBackStack?.()
      unname?.()
      layers.splice(layers.indexOf(layer), 1)
      isolateTop()
      const now = document.activeElement
      if (!now || now === document.body || element.contains(now)) before?.focus({ preventScroll: true })
    }
  }

  watch(
    () => (shown() ? root.value : undefined),
    (element) => {
      close?.()
      if (element) open(element)
    },
    { flush: 'post', immediate: true },
  )
  onScopeDispose(() => close?.())

  return zIndex
}
