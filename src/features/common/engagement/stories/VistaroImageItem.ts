/*
 * Shows a picture for a set number of seconds. Once the image has loaded, a queued play can begin;
 * a timer then reports the elapsed milliseconds, which move the bar until the play is complete.
 */
import { VistaroMediaItem } from './VistaroMediaItem'
import { VistaroTimer } from './VistaroTimer'

const FRAME_MS = 1000 / 60

/** One picture at a time counts down. */
let timer: VistaroTimer | undefined

export class VistaroImageItem extends VistaroMediaItem<HTMLImageElement> {
  readonly type = 'image'

  constructor(
    id: string,
    imageUrl: string,
    readonly duration: number,
    overlay?: HTMLElement,
  ) {
    super(id, document.createElement('img'), overlay)
    this.mediaEl.id = `vistaro-image-for-${id}`
    this.mediaEl.alt = ''
    this.mediaEl.addEventListener('load', () => this.mediaIsReady())
    this.mediaEl.src = imageUrl
  }

  protected play() {
    timer?.destroy()
    timer = new VistaroTimer(this.duration * 1000, (elapsed) => this.advance(elapsed), FRAME_MS)
  }

  private advance(elapsed: number) {
    const isOver = elapsed >= this.duration * 1000
    // After 500 ms of a 2-second picture this is 500 / (2 * 10) = 25 percent.
    this.progress.value = isOver ? 100 : elapsed / (this.duration * 10)
    if (isOver) this.dispatchEvent('play-complete')
  }

  protected hold() {
    timer?.pause()
  }

  protected goOn() {
    timer?.resume()
  }

  protected stop() {
    timer?.destroy()
    timer = undefined
  }
}
