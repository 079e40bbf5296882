interface Waiting {
  handler: () => void
  /** It closes something that lies over the page, and leads nowhere. */
  closes?: boolean
}

const waiting: Waiting[] = []

/** While registered, the phone's back button does this instead of leaving. The latest goes first. */
export function onBack(handler: () => void, { closes }: Pick<Waiting, 'closes'> = {}): () => void {
  const own = { handler, closes }
  waiting.push(own)
  return () => {
    const at = waiting.indexOf(own)
    if (at >= 0) waiting.splice(at, 1)
  }
}

/** Asked first at every press of the phone's back button: whether something open has taken it. */
export function takeBack(): boolean {
  const top = waiting.at(-1)
  top?.handler()
  return !!top
}

/** How to close what now lies open over the page, if anything does: for the browser's back button. */
export function closingTop(): (() => void) | undefined {
  const top = waiting.at(-1)
  return top?.closes ? () => void (waiting.includes(top) && top.handler()) : undefined
}
