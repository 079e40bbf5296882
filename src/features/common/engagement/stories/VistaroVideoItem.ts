import { VistaroMediaItem } from './VistaroMediaItem'

export class VistaroVideoItem extends VistaroMediaItem<HTMLVideoElement> {
  readonly type = 'video'

  constructor(id: string, videoUrl: string, overlay?: HTMLElement) {
    super(id, document.createElement('video'), overlay)
    const video = this.mediaEl
    video.id = `vistaro-video-for-${id}`
    video.playsInline = true
    video.preload = 'auto'
    video.addEventListener('canplay', () => this.mediaIsReady())
    video.addEventListener('waiting', () => (this.loading = true))
    video.addEventListener('ended', () => this.dispatchEvent('play-complete'))
    video.addEventListener('timeupdate', () => {
      if (this.state === 'playing' && this.duration > 0) this.progress.value = (100 * video.currentTime) / this.duration
    })
    video.src = videoUrl
    video.load()
  }

  /** Seconds; not a finite number until the video's length is known. */
  get duration() {
    return this.mediaEl.duration
  }

  get muted() {
    return this.mediaEl.muted
  }

  set muted(muted: boolean) {
    this.mediaEl.muted = muted
  }

  protected play() {
    this.mediaEl.currentTime = 0
    this.goOn()
  }

  /** A browser may refuse, or be told to pause before it has begun: the way on stays open either way. */
  protected goOn() {
    this.mediaEl.play()?.catch(() => {})
  }

  protected hold() {
    this.mediaEl.pause()
  }

  protected stop() {
    this.mediaEl.pause()
  }
}
