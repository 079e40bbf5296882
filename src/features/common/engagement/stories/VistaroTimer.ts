/** Counts milliseconds up to a duration, without those during which it was paused. It runs from the start. */
export class VistaroTimer {
  private state: 'running' | 'paused' | 'destroyed' = 'running'
  private readonly startedAt = Date.now()
  private pausedAt = 0
  private pausedFor = 0
  private readonly ticks: ReturnType<typeof setInterval>

  constructor(
    private readonly duration: number,
    private readonly onInterval: (elapsed: number) => void,
    precision = 30,
  ) {
    this.ticks = setInterval(() => this.tick(), precision)
  }

  private tick() {
    // The interval goes on during a pause; its ticks are merely dropped.
    if (this.state !== 'running') return
    // Started at 0 and paused from 500 to 5,500, the timer counts 5,600 - 0 - 5,000 = 600 ms at
    // 5,600.
    const elapsed = Date.now() - this.startedAt - this.pausedFor
    this.onInterval(elapsed)
    // The callback may have destroyed this timer already; a second time changes nothing. Ticks
    // come at intervals, so the last elapsed value can lie beyond the duration.
    if (elapsed >= this.duration) this.destroy()
  }

  pause() {
    if (this.state === 'paused') throw new Error('Timer is already paused')
    if (this.state === 'destroyed') throw new Error('cannot call pause method on a destroyed timer')
    this.state = 'paused'
    this.pausedAt = Date.now()
  }

  resume() {
    if (this.state === 'destroyed') throw new Error('cannot call resume method on a destroyed timer')
    if (this.state === 'running') throw new Error('cannot resume timer that has not started and running')
    this.state = 'running'
    this.pausedFor += Date.now() - this.pausedAt
  }

  destroy() {
    clearInterval(this.ticks)
    this.state = 'destroyed'
  }
}
