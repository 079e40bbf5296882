/*
 * Holds what pictures and videos share: the state of a play, the bar and the reading of mouse and
 * touch. Subclasses supply the playing itself and call mediaIsReady() when there is something to
 * show, which starts a play queued until then. Presses become events on the media element;
 * stepping and pausing are left to whoever listens. The pressed element is shared by all items, so
 * a press begun on one story and released on another is no tap.
 */
import { VistaroProgressBar } from './VistaroProgressBar'

const LONG_PRESS_MS = 300
/** Up to here, in percent of the width, a tap steps back. */
const BACK_UNTIL = 30

type ItemEvent = 'play-complete' | 'tap-right' | 'tap-left' | 'longpress-start' | 'longpress-end'
type ItemState = 'closed' | 'play-queued' | 'playing' | 'paused'

/** The element on which the press of now began. */
let pressed: HTMLElement | undefined

/** One story: it plays its media, moves its bar and tells presses from taps. */
export abstract class VistaroMediaItem<Media extends HTMLElement = HTMLElement> {
  abstract readonly type: 'image' | 'video'
  abstract readonly duration: number
  state: ItemState = 'closed'
  readonly progress: VistaroProgressBar
  private longPressTimeout?: ReturnType<typeof setTimeout>

  constructor(
    readonly id: string,
    readonly mediaEl: Media,
    readonly overlayEl?: HTMLElement,
  ) {
    this.progress = new VistaroProgressBar(`vistaro-progress-for-${id}`)
    this.loading = true
    this.followPresses()
  }

  get progressEl() {
    return this.progress.element
  }

  get loading() {
    return this.mediaEl.dataset.loading === 'true'
  }

  protected set loading(loading: boolean) {
    this.mediaEl.dataset.loading = String(loading)
  }

  protected abstract play(): void
  protected abstract hold(): void
  protected abstract goOn(): void
  protected abstract stop(): void

  /** Plays from the beginning, as soon as there is something to see. */
  start() {
    // A play queued while loading passes here twice: first it goes from closed to play-queued,
    // then mediaIsReady() calls again and it plays.
    if (this.state !== 'closed' && this.state !== 'play-queued') return
    if (this.loading && this.state === 'closed') {
      this.state = 'play-queued'
      return
    }
    this.state = 'playing'
    this.progress.value = 0
    this.play()
  }

  pause() {
    if (this.state !== 'playing') return
    this.state = 'paused'
    this.hold()
  }

  resume() {
    if (this.state !== 'paused') return
    this.state = 'playing'
    this.goOn()
  }

  close() {
    // Also drops a queued play, so media that becomes ready later doesn't start by itself.
    this.state = 'closed'
    this.stop()
  }

  protected mediaIsReady() {
    this.loading = false
    if (this.state === 'play-queued') this.start()
  }

  addEventListener(name: ItemEvent, listener: () => void) {
    this.mediaEl.addEventListener(name, listener)
  }

  removeEventListener(name: ItemEvent, listener: () => void) {
    this.mediaEl.removeEventListener(name, listener)
  }

  dispatchEvent(name: ItemEvent) {
    this.mediaEl.dispatchEvent(new Event(name))
  }

  private followPresses() {
    // A touch whose default is left alone comes a second time, as a mouse.
    const on = (names: string[], follow: (event: MouseEvent | TouchEvent) => void) => {
      const listener = (event: Event) => {
        event.preventDefault()
        follow(event as MouseEvent | TouchEvent)
      }
      // Not passive, because a passive listener can't prevent the default.
      for (const name of names) this.mediaEl.addEventListener(name, listener, { passive: false })
    }
    on(['mousedown', 'touchstart'], () => this.press())
    on(['mouseleave', 'touchcancel'], () => this.letGo())
    on(['mouseup', 'touchend'], (event) => {
      // The comparison must come before letGo(), which clears `pressed`. The end of a long press
      // stops here and is no tap.
      if (pressed !== this.mediaEl || this.letGo()) return
      const { clientX } = 'changedTouches' in event ? event.changedTouches[0]! : event
      const { left, right } = this.mediaEl.getBoundingClientRect()
      // On an element from 0 to 100, a release at 31 steps on and one at 30 steps back.
      this.dispatchEvent(((clientX - left) / (right - left)) * 100 > BACK_UNTIL ? 'tap-right' : 'tap-left')
    })
  }

  private press() {
    pressed = this.mediaEl
    clearTimeout(this.longPressTimeout)
    this.longPressTimeout = setTimeout(() => {
      this.dispatchEvent('longpress-start')
      this.mediaEl.classList.add('longpress')
    }, LONG_PRESS_MS)
  }

  /** Whether this ends a long press. */
  private letGo() {
    pressed = undefined
    clearTimeout(this.longPressTimeout)
    // The class tells that the long press was announced; for a shorter press cancelling the
    // timeout is enough.
    if (!this.mediaEl.classList.contains('longpress')) return false
    this.mediaEl.classList.remove('longpress')
    this.dispatchEvent('longpress-end')
    return true
  }
}
