/**
 * Keeps values under keys, each with an owner and a weight, within one total. `set` makes room
 * before it stores, and `weigh` must run with each change to `kept`, so that the total and the
 * owners' sums stay true. The Map's order serves as the order of age.
 */
interface Kept<T> {
  value: T
  owner: string
  weight: number
  until: number
}

/** Room that many fill. What is out of date goes; where room is missing, the oldest of whoever fills most. */
export class SharedRoom<T> {
  private kept = new Map<string, Kept<T>>()
  private weights = new Map<string, number>()
  private weight = 0

  constructor(
    private readonly room: number,
    private readonly lasts = Infinity,
  ) {}

  get(key: string): T | undefined {
    const found = this.kept.get(key)
    return found && found.until > Date.now() ? found.value : undefined
  }

  set(key: string, owner: string, value: T, weight: number) {
    this.delete(key)
    // Entries last equally long and a replaced key moves to the end, so the first one still valid
    // ends the search.
    for (const [old, { until }] of this.kept) {
      if (until > Date.now()) break
      this.delete(old)
    }
    // With room for 10, A at 6 and B at 3, a new 4 pushes out A's oldest. A value heavier than the
    // room empties it and is stored all the same.
    while (this.kept.size && this.weight + weight > this.room) this.dropOldest()
    this.kept.set(key, { value, owner, weight, until: Date.now() + this.lasts })
    this.weigh(owner, weight)
  }

  delete(key: string) {
    const found = this.kept.get(key)
    if (!found) return
    this.kept.delete(key)
    this.weigh(found.owner, -found.weight)
  }

  private weigh(owner: string, more: number) {
    this.weight += more
    const weight = (this.weights.get(owner) ?? 0) + more
    if (weight) this.weights.set(owner, weight)
    else this.weights.delete(owner)
  }

  private dropOldest() {
    let [fullest, most] = ['', 0]
    for (const [owner, weight] of this.weights) if (weight > most) [fullest, most] = [owner, weight]
    for (const [key, { owner }] of this.kept) if (owner === fullest) return this.delete(key)
  }
}
