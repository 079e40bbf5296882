import { inject, nextTick, onScopeDispose, provide, ref, watch, type InjectionKey, type Ref } from 'vue'
import { dropUnsaved, hasUnsaved } from '@/notices'
import { fieldsIn } from '../forms/fields'
import { layOpen } from './backStack'
import { shieldTaps } from './tapShield'

/** The component that an overlay belongs to, with the overlays around it. */
interface Owner {
  within?: Owner
}
const OWNER: InjectionKey<Owner> = Symbol('overlay')

interface Layer {
  root: HTMLElement
  owner: Owner
  level: number
  zIndex: Ref<number>
  /** What had the focus before. */
  before: HTMLElement | null
  /** Puts it last among what back closes. */
  joinStack(): void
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

const isWithin = (inner: Owner, outer: Owner): boolean =>
  !!inner.within && (inner.within === outer || isWithin(inner.within, outer))

/** On top, but under the overlays of its own that have opened together with it. */
function lay(layer: Layer) {
  const own = layers.findIndex(({ owner }) => isWithin(owner, layer.owner))
  layers.splice(own < 0 ? layers.length : own, 0, layer)
  let below = -1
  for (const each of layers) below = each.zIndex.value = Math.max(each.level, below + 1)
  for (const each of layers.slice(layers.indexOf(layer))) each.joinStack()
}

function takeAway(layer: Layer) {
  layers.splice(layers.indexOf(layer), 1)
  for (const other of layers) if (layer.root.contains(other.before)) other.before = layer.before
}

/** The focus never falls to the start of the page. */
function giveFocusBack(to: HTMLElement | null) {
  to?.focus({ preventScroll: true })
  const top = layers.at(-1)?.root
  if (document.activeElement === to && to !== document.body) return
  // What had it is gone or disabled.
  if (top) takeFocus(top)
  else document.querySelector('main')?.focus({ preventScroll: true })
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

const hasMouse = () => matchMedia('(hover: hover) and (pointer: fine)').matches

/** On a phone a field would bring up the keyboard, which hides half of what has just opened. */
const firstStop = (root: HTMLElement) =>
  root.querySelector<HTMLElement>('[autofocus]') ??
  (hasMouse() ? (root.querySelector<HTMLElement>('[data-first-stop]') ?? fieldsIn(root)[0]) : undefined)

function takeFocus(root: HTMLElement) {
  const stop = firstStop(root)
  stop?.focus({ preventScroll: true })
  if (!root.contains(document.activeElement)) root.focus({ preventScroll: true })
  if (stop || !hasMouse()) return
  // Fields that are still on their way take it when they come, unless the user has gone on.
  const arrivals = new MutationObserver(() => {
    const waits = document.activeElement === root
    if (waits && !firstStop(root)) return
    arrivals.disconnect()
    if (waits) takeFocus(root)
  })
  arrivals.observe(root, { childList: true, subtree: true })
}

interface Options {
  /** Without it the layer is open as long as its element exists. */
  shown?: () => boolean
  /** How back and Escape close it. Without it they do nothing while the layer is on top. */
  close?: () => unknown
  /** Only its own buttons lead out for now. */
  isHeld?: () => boolean
  ignoresEscape?: boolean
  /** Stacking level: that of the theme's `--layer-…` or a number. What is open already always lies below. */
  level?: () => string | number
  /** A page of its own: back leaves it. */
  page?: boolean
}

const levelOf = (level: string | number) =>
  Number(typeof level === 'number' ? level : getComputedStyle(document.body).getPropertyValue(`--layer-${level}`))

/**
 * What every dialog, sheet and full-screen frame has in common: it takes the focus and gives it back, nothing behind
 * it can be reached or scrolled, and back closes it. Returns the level for its `z-index`.
 */
export function useOverlay(
  root: Readonly<Ref<HTMLElement | null | undefined>>,
  { shown = () => true, close, isHeld, ignoresEscape, level = () => 'dialog', page }: Options = {},
) {
  const zIndex = ref(levelOf(level()))
  const owner: Owner = { within: inject(OWNER, undefined) }
  provide(OWNER, owner)
  let end: (() => void) | undefined

  function open(element: HTMLElement) {
    let leaveStack: (() => void) | undefined
    const layer: Layer = {
      root: element,
      owner,
      level: levelOf(level()),
      zIndex,
      before: document.activeElement as HTMLElement | null,
      joinStack() {
        leaveStack?.()
        leaveStack = page ? undefined : layOpen({ close, isHeld, ignoresEscape, hasEntries: () => hasUnsaved(element) })
      },
    }
    lay(layer)
    isolateTop()
    const unname = page ? undefined : nameByHeading(element)
    const isOnTop = () => layers.at(-1) === layer
    // A sheet can take the focus only once it is displayed.
    void nextTick(() => {
      if (!isOnTop() || element.contains(document.activeElement)) return
      if (page) element.focus({ preventScroll: true })
      else takeFocus(element)
    })

    // What had the focus is gone or disabled: the next key still has to find the overlay.
    const keepFocus = () =>
      setTimeout(() => {
        if (isOnTop() && document.activeElement === document.body) element.focus({ preventScroll: true })
      })
    element.addEventListener('focusout', keepFocus)
    shieldTaps()

    end = () => {
      end = undefined
      if (!page) dropUnsaved(element)
      element.removeEventListener('focusout', keepFocus)
      leaveStack?.()
      unname?.()
      takeAway(layer)
      isolateTop()
      const now = document.activeElement
      if (!now || now === document.body || element.contains(now)) giveFocusBack(layer.before)
      shieldTaps()
    }
  }

  watch(
    () => (shown() ? root.value : undefined),
    (element) => {
      end?.()
      if (element) open(element)
    },
    { flush: 'post', immediate: true },
  )
  onScopeDispose(() => end?.())

  return zIndex
}
