/** Where a spreadsheet stands, as far as the page knows. */
export type SheetState =
  | 'none'
  | 'sending'
  /** Its place on the server is taken, and the file isn't there yet. */
  | 'marked'
  /** The server has it, but doesn't say so to others. */
  | 'queued'
  | 'being read'
  | 'done'
  | 'failed'
  | "someone else's"

export type SheetEvent =
  /** The user has confirmed a file. */
  | 'send'
  /** The server tells everybody from now on. */
  | 'mark'
  /** The server will read the file. */
  | 'queue'
  | 'refuse'
  /** Asked, the server says that it reads a file, or that it reads none. */
  | 'reads one'
  | 'reads none'

/** All ways from one state to another. What isn't named changes nothing. */
export const ways: Record<SheetState, Partial<Record<SheetEvent, SheetState>>> = {
  none: { send: 'sending', 'reads one': "someone else's" },
  sending: { mark: 'marked', queue: 'queued', refuse: 'failed' },
  // Refused now, it keeps its place for the next try.
  marked: { queue: 'being read', 'reads none': 'failed' },
  queued: { mark: 'being read', 'reads one': 'being read' },
  'being read': { 'reads none': 'done' },
  done: { send: 'sending', 'reads one': "someone else's" },
  failed: { send: 'sending', 'reads one': "someone else's" },
  "someone else's": { send: 'sending', 'reads none': 'done' },
}
