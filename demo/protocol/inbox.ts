import { setImmediate as turn, setTimeout as pause } from 'node:timers/promises'
import type { WebSocket } from 'ws'
import type { Message } from '../../src/backend/line'
import { decode } from '../../src/backend/wireValues'

/** Characters that may wait for a slow reader before its next question is looked at. */
const MOST_UNREAD = 1_000_000
/** Characters of questions that may wait, each counted as some more than it has: the rest is not read yet. */
const MOST_WAITING = 1_000_000
const EXTRA = 1000
/** Lists and records inside each other. */
const DEEPEST = 50

const isDeeper = (value: unknown, levels: number): boolean =>
  typeof value === 'object' &&
  !!value &&
  !ArrayBuffer.isView(value) &&
  (!levels || Object.values(value).some((item) => isDeeper(item, levels - 1)))

function parse(text: string) {
  try {
    const message = decode(text) as Message | null
    return typeof message?.msg === 'string' && !isDeeper(message, DEEPEST) ? message : undefined
  } catch {
    return undefined
  }
}

/** The library has one limit for all lines, and says nothing of a message before it is whole. */
interface Receiver {
  _maxPayload: number
  _totalPayloadLength: number
  _messageLength: number
}

/**
 * Hands on what comes over a socket, one message after the other: nothing in place of one that can't be read.
 * `largest` is asked whenever more of a message comes.
 */
export function readMessages(
  socket: WebSocket,
  largest: () => number,
  unread: () => number,
  handle: (message: Message | undefined) => unknown,
  failed: (error: unknown) => void,
) {
  const receiver = (socket as unknown as { _receiver: Receiver })._receiver
  // None at all would mean that there is no limit.
  Object.defineProperty(receiver, '_maxPayload', { get: () => Math.max(1, largest()) })
  let waiting = 0
  let work = Promise.resolve()

  /** Lets the other lines have their turn, and this one read what it has asked for. */
  async function takeTurn() {
    await turn()
    while (unread() > MOST_UNREAD && socket.readyState === socket.OPEN) await pause(100)
  }

  function receive(text: string) {
    const weight = text.length + EXTRA
    waiting += weight
    if (waiting > MOST_WAITING) socket.pause()
    work = work
      .then(takeTurn)
      .then(() => handle(parse(text)))
      .catch(failed)
      .then(() => {
        waiting -= weight
        if (waiting <= MOST_WAITING) socket.resume()
      })
  }

  socket.on('message', (data) => receive(String(data)))
  // These are answered by themselves, whether anybody reads it or not.
  socket.on('ping', () => void (unread() > MOST_UNREAD && socket.terminate()))

  return {
    waiting: () => waiting,
    /** Bytes of the message that is coming. */
    unfinished: () => Math.max(receiver._totalPayloadLength, receiver._messageLength),
  }
}
