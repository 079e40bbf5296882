/** Remembers things for a while. What is out of date, or too much, goes when something new comes. */
export class ShortLived<T> {
  private entries = new Map<string, { value: T; until: number }>()

  constructor(
    private readonly lasts: number,
    private readonly most = 20_000,
  ) {}

  get(key: string): T | undefined {
    const entry = this.entries.get(key)
    return entry && entry.until > Date.now() ? entry.value : undefined
  }

  set(key: string, value: T) {
    this.entries.delete(key)
    this.entries.set(key, { value, until: Date.now() + this.lasts })
    for (const [old, { until }] of this.entries) {
      if (until > Date.now() && this.entries.size <= this.most) break
      this.entries.delete(old)
    }
  }

  delete = (key: string) => this.entries.delete(key)
}
