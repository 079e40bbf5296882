/*
 * Builds a player out of story items and moves through them by index. The constructor checks the
 * options, makes the items and appends a hidden container to the page. start() shows that
 * container and plays the first story; with default navigation, events of the items, such as a
 * finished play or a tap, then call back to step, pause or resume. close() records how far the
 * current story came, hides the container and empties the bars. The state decides whether a move
 * may happen: at the wrong time most do nothing, while setting the order throws.
 */
import { getCurrentFullScreenElement, tryEnter, tryLeave } from './fullScreen'
import {
  validateConfigOptions,
  validateItemOptions,
  type VistaroConfigOptions,
  type VistaroItemOptions,
} from './options'
import { block, closeIcon, muteIcons } from './parts'
import { VistaroImageItem } from './VistaroImageItem'
import { VistaroVideoItem } from './VistaroVideoItem'
import './vistaro.css'

type VistaroItem = VistaroImageItem | VistaroVideoItem
/** By story: how far it was ever watched, in seconds and percent. */
type ProgressMap = Record<string, { value: number; percentage: number }>

interface EventDetails {
  'vistaro-start': undefined
  'vistaro-close': { maxProgressMap: ProgressMap }
  'vistaro-item-start': { startedItem?: VistaroItem }
  'vistaro-item-close': { closedItem: VistaroItem }
  'vistaro-item-pause': undefined
  'vistaro-item-resume': undefined
  'vistaro-mute': undefined
  'vistaro-unmute': undefined
}
type EventName = keyof EventDetails
type Listener<Name extends EventName> = (event: CustomEvent<EventDetails[Name]>) => void

/**
 * By container id, for getInstance(). A later player with the same id takes the entry over.
 */
const players = new Map<string, Vistaro>()
let unnamed = 0

const makeItem = (options: VistaroItemOptions): VistaroItem =>
  options.type === 'image'
    ? new VistaroImageItem(options.id, options.imageUrl, options.duration, options.overlay)
    : new VistaroVideoItem(options.id, options.videoUrl, options.overlay)

/** Plays pictures and videos one after the other over the whole screen. A tap steps, a long press pauses. */
export class Vistaro {
  static getInstance = (containerId: string) => players.get(containerId)

  readonly container: HTMLElement
  state: 'closed' | 'playing' | 'paused' | 'destroyed' = 'closed'

  private readonly held = new Map<string, VistaroItem>()
  /**
   * Percent by story id, written when a story is left. Closing doesn't clear it, so it covers all
   * runs of this player.
   */
  private readonly highest = new Map<string, number>()
  private readonly native: boolean
  private readonly autostart: boolean
  private index = -1
  private shownOrder: string[] = []
  private isMuted = false

  constructor(items: VistaroItemOptions[], options?: VistaroConfigOptions) {
    const stories = validateItemOptions(items)
    const config = validateConfigOptions(options)
    const id = config.containerId ?? `vistaro-stories-${++unnamed}`
    this.native = config.nativeFullScreen ?? false
    this.autostart = config.autostart ?? true
    for (const story of stories) this.held.set(story.id, makeItem(story))

    this.container = block('vistaro-container-element', id)
    this.container.hidden = true
    this.build(id, config)
    // Leaving full screen by the browser's own means closes the player too. On entering there is a
    // full-screen element, so nothing happens.
    this.container.addEventListener('fullscreenchange', () => {
      if (!getCurrentFullScreenElement()) this.close()
    })
    // Goes through the setter, so the data attribute is there from the outset. The event waits for
    // a timeout, so a listener added right after construction still hears it.
    this.muted = config.muted ?? false
    ;(config.root ?? document.body).append(this.container)
    players.set(id, this)
  }

  private build(id: string, config: VistaroConfigOptions) {
    const bars = block('vistaro-progress-container', `vistaro-progress-container-${id}`)
    const overlays = block('vistaro-overlay-container', `vistaro-overlay-container-${id}`)
    const closeButton = config.closeButton ?? closeIcon(`vistaro-close-button-for-${id}`)
    const muteButton = config.muteButton ?? muteIcons(`vistaro-mute-button-for-${id}`)
    const loader = config.loader ?? block('vistaro-loader-element', `vistaro-loader-for${id}`)

    this.container.append(bars, closeButton)
    for (const item of this.held.values()) {
      item.mediaEl.hidden = true
      this.container.append(item.mediaEl)
      if (item.overlayEl) {
        item.overlayEl.hidden = true
        overlays.append(item.overlayEl)
      }
      bars.append(item.progressEl)
      if (config.defaultNavigation ?? true) this.navigateBy(item)
    }
    this.order = config.order ?? [...this.held.keys()]
    this.container.append(overlays, loader, muteButton)

    const onClick = (button: HTMLElement, act: () => void) =>
      button.addEventListener('click', (event) => {
        event.stopPropagation()
        act()
      })
    if (config.handleCloseButtonClick ?? true) onClick(closeButton, () => this.close())
    if (config.handleMuteButtonClick ?? true) onClick(muteButton, () => (this.muted = !this.muted))
  }

  /**
   * The methods called here check the player's state first, so a tap on a paused story changes
   * nothing.
   */
  private navigateBy(item: VistaroItem) {
    item.addEventListener('play-complete', () => this.playNextItem())
    item.addEventListener('tap-right', () => this.playNextItem())
    item.addEventListener('tap-left', () => this.playPreviousItem())
    item.addEventListener('longpress-start', () => this.pause())
    item.addEventListener('longpress-end', () => this.resume())
  }

  get items() {
    return new Map(this.held)
  }

  /**
   * Undefined before the first start and after destroy(). After close() it is still the story
   * shown last.
   */
  get currentItem(): VistaroItem | undefined {
    return this.index < this.held.size ? this.held.get(this.shownOrder[this.index] ?? '') : undefined
  }

  get muted() {
    return this.isMuted
  }

  /**
   * A video that is playing takes the value at once, later ones when playCurrentItem() starts
   * them.
   */
  set muted(muted: boolean) {
    this.isMuted = muted
    this.container.dataset.muted = String(muted)
    const item = this.currentItem
    if (this.state === 'playing' && item?.type === 'video') item.muted = muted
    this.tell(muted ? 'vistaro-mute' : 'vistaro-unmute', undefined)
  }

  get order() {
    return [...this.shownOrder]
  }

  set order(ids: string[]) {
    if (this.state !== 'closed') throw new Error(`Order cannot be set when vistaro is ${this.state}`)
    this.shownOrder = [...ids]
    // Only the style moves the bars, not their place in the document: for the order c, a the bar
    // of c gets 0 and that of a gets 1. Ids without an item are passed over.
    for (const [position, id] of ids.entries()) {
      const item = this.held.get(id)
      if (item) item.progressEl.style.order = String(position)
    }
  }

  /**
   * Turns percent into seconds: a story of 20 seconds watched to 40 percent gives 20 * 40 / 100 =
   * 8. A story that was never left has no entry, and a video of unknown length counts 0 seconds.
   */
  get maxProgressMap(): ProgressMap {
    const reached = [...this.highest].map(([id, percentage]) => {
      const duration = this.held.get(id)?.duration ?? 0
      return [id, { value: ((Number.isFinite(duration) ? duration : 0) * percentage) / 100, percentage }]
    })
    return Object.fromEntries(reached)
  }

  async start() {
    if (this.state !== 'closed') return
    this.container.hidden = false
    await tryEnter(this.container, this.native)
    // Meanwhile it may have been started once more, or destroyed.
    if (this.state !== 'closed') return
    this.index = 0
    this.state = 'playing'
    // Without autostart the first story is shown but stands still, although the state is playing;
    // playCurrentItem() sets it going.
    if (this.autostart) this.playCurrentItem()
    else this.showCurrentItem()
    this.tell('vistaro-start', undefined)
  }

  close() {
    if (this.state !== 'playing' && this.state !== 'paused') return
    tryLeave(this.container, this.native)
    // Set before the browser reports the end of full screen, so that the listener's own call of
    // close() returns at once.
    this.state = 'closed'
    this.closeCurrentItem()
    this.container.hidden = true
    // Must follow closeCurrentItem(), which reads the bar of the current story; the other way
    // round it would record 0.
    for (const item of this.held.values()) item.progress.value = 0
    this.tell('vistaro-close', { maxProgressMap: this.maxProgressMap })
  }

  pause() {
    if (this.state !== 'playing') return
    this.state = 'paused'
    this.currentItem?.pause()
    this.tell('vistaro-item-pause', undefined)
  }

  resume() {
    if (this.state !== 'paused') return
    this.state = 'playing'
    this.currentItem?.resume()
    this.tell('vistaro-item-resume', undefined)
  }

  playCurrentItem() {
    if (this.state !== 'playing') return
    const item = this.currentItem
    if (item?.type === 'video') item.muted = this.muted
    // A story that is still loading only queues itself here. It is shown and announced all the
    // same.
    item?.start()
    this.showCurrentItem()
    this.tell('vistaro-item-start', { startedItem: item })
  }

  playNextItem() {
    if (this.state !== 'playing') return
    // Of three stories the last has index 2; a step on from there closes the player.
    if (this.index >= this.held.size - 1) return this.close()
    this.step(1, 100)
  }

  playPreviousItem() {
    if (this.state === 'playing' && this.index > 0) this.step(-1, 0)
  }

  /** Leaves the story of now with its bar at a value. */
  private step(by: 1 | -1, value: number) {
    // The story is closed while index still points at it, and its bar is set only afterwards. Left
    // at 30 percent by a step on, it is recorded with 30 and its bar then filled to 100; a step
    // back empties the bar instead.
    const left = this.currentItem
    this.closeCurrentItem()
    if (left) left.progress.value = value
    this.index += by
    this.playCurrentItem()
  }

  showCurrentItem() {
    this.currentItem?.mediaEl.classList.add('active-vistaro-item')
    this.currentItem?.progressEl.classList.add('active-progress-item')
    this.reveal(true)
  }

  closeCurrentItem() {
    const item = this.currentItem
    if (!item) return
    // Never falls: watched to 80 percent and later to 20, a story stays at 80.
    this.highest.set(item.id, Math.max(this.highest.get(item.id) ?? 0, item.progress.value))
    item.progressEl.classList.remove('active-progress-item')
    item.close()
    item.mediaEl.classList.remove('active-vistaro-item')
    this.reveal(false)
    this.tell('vistaro-item-close', { closedItem: item })
  }

  private reveal(shown: boolean) {
    const { mediaEl, overlayEl } = this.currentItem ?? {}
    if (mediaEl) mediaEl.hidden = !shown
    if (overlayEl) overlayEl.hidden = !shown
  }

  destroy() {
    // Comes first, since closing needs the items and does nothing once the state is destroyed.
    this.close()
    if (players.get(this.container.id) === this) players.delete(this.container.id)
    this.state = 'destroyed'
    this.held.clear()
    this.container.remove()
  }

  addEventListener<Name extends EventName>(name: Name, listener: Listener<Name>) {
    this.container.addEventListener(name, listener as EventListener)
  }

  removeEventListener<Name extends EventName>(name: Name, listener: Listener<Name>) {
    this.container.removeEventListener(name, listener as EventListener)
  }

  /** Events come after whatever is being done now, in their order. */
  private tell<Name extends EventName>(name: Name, detail: EventDetails[Name]) {
    // The detail is fixed at the call. A container already taken off the page still dispatches, so
    // listeners hear the last events of destroy() as well.
    setTimeout(() => this.container.dispatchEvent(new CustomEvent(name, { detail })))
  }
}
