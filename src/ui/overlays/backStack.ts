const waiting: (() => void)[] = []

/** While registered, the phone's back button does this instead of leaving. The latest goes first. */
export function onBack(handler: () => void): () => void {
  waiting.push(handler)
  return () => {
    const at = waiting.lastIndexOf(handler)
    if (at >= 0) waiting.splice(at, 1)
  }
}

/** Asked first at every press of the phone's back button: whether something open has taken it. */
export function takeBack(): boolean {
  const handler = waiting.at(-1)
  handler?.()
  return !!handler
}
