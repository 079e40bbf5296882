/** What an open line takes of the server. */
export interface Load {
  subscriptions(): number
  /** Characters of messages that are not whole yet, or not answered. */
  incoming(): number
  /** Characters that the other end has not read yet. */
  unread(): number
  end(): void
}

/** What all lines of a user may take together: much more than many phones and windows need, also while some are dead. */
const MOST = { subscriptions: 500, incoming: 100_000_000, unread: 50_000_000 }

const linesOf = new Map<string, Set<Load>>()

/** A line's share in what its user may take. A stranger's line is alone. */
export function shareLimits(load: Load) {
  let lines = new Set([load])
  const left = (kind: keyof typeof MOST) => [...lines].reduce((rest, line) => rest - line[kind](), MOST[kind])

  function leave() {
    lines.delete(load)
  }

  return {
    left,
    leave,
    join(userId: string | undefined) {
      leave()
      lines = (userId && linesOf.get(userId)) || new Set()
      if (userId) linesOf.set(userId, lines)
      lines.add(load)
    },
    /** When too much lies unread, the line with most of it ends: who comes back gets all news anyway. */
    relieve() {
      if (left('unread') >= 0) return
      const fullest = [...lines].reduce((most, line) => (line.unread() > most.unread() ? line : most))
      lines.delete(fullest)
      fullest.end()
    },
  }
}
