import { decode, encode } from './wireValues'

export interface Message {
  msg: string
  [field: string]: unknown
}

export interface Line {
  send(message: Message): void
  /** Asks for a sign of life, and ends the line when none comes. */
  check(within?: number): void
  close(): void
}

export interface LineEvents {
  /** The greeting is out. The server takes messages in their order, so more may follow at once. */
  opened(): void
  /** With the name by which a later line tells that it goes on from this one. */
  connected(session: unknown): void
  message(message: Message): void
  /** Comes once, whether the line was lost, closed or never opened. */
  ended(): void
}

export interface Patience {
  /** How long opening may take. */
  open: number
  /** Silence after which a ping is sent. */
  silence: number
  /** Silence after a ping that ends the line. */
  pong: number
}

export const PATIENCE: Patience = { open: 15_000, silence: 20_000, pong: 10_000 }

/** Characters that may still wait inside the device when the socket counts them as sent. */
const MOST_HIDDEN = 4_200_000
/** Characters a millisecond: what a line carries that is still worth keeping. */
const SLOWEST = 32

declare global {
  interface Window {
    /** The page itself has opened it while the app was on its way. */
    earlyLine?: WebSocket
  }
}

function takeSocket(address: string) {
  const early = globalThis.window?.earlyLine
  if (early) delete window.earlyLine
  if (early?.url === address && early.readyState <= early.OPEN) return early
  early?.close()
  return new WebSocket(address)
}

/** One WebSocket from opening to its end. */
export function openLine(address: string, events: LineEvents, patience = PATIENCE, session?: unknown): Line {
  const socket = takeSocket(address)
  let timer = setTimeout(end, patience.open)
  let connected = false
  let ended = false
  /** Characters sent so far, when the last ping went out, and known to have arrived. */
  let sent = 0
  let pinged: number | undefined
  let arrived = 0

  // A dead socket can take minutes to report its close: it is given up at once.
  function end() {
    if (ended) return
    ended = true
    clearTimeout(timer)
    socket.close()
    events.ended()
  }

  const send = (message: Message) => {
    if (ended) return
    const text = encode(message)
    sent += text.length
    socket.send(text)
  }

  /** Ends the line unless a message comes or the send buffer drains: a photo can keep a ping waiting for minutes. */
  function expectLife(within: number) {
    const left = sent - socket.bufferedAmount
    const patience = within + Math.min(Math.max(left - arrived, 0), MOST_HIDDEN) / SLOWEST
    clearTimeout(timer)
    timer = setTimeout(() => (sent - socket.bufferedAmount > left ? expectLife(within) : end()), patience)
  }

  function check(within = patience.pong) {
    if (!connected) return
    if (pinged === undefined) {
      pinged = sent
      send({ msg: 'ping' })
    }
    expectLife(within)
  }

  const heard = () => {
    if (!connected || ended) return
    clearTimeout(timer)
    timer = setTimeout(check, patience.silence)
  }

  function greet() {
    send({ msg: 'connect', version: '1', support: ['1'], ...(!!session && { session }) })
    events.opened()
  }
  if (socket.readyState === socket.OPEN) queueMicrotask(greet)
  else socket.onopen = greet
  socket.onclose = end
  socket.onerror = end
  socket.onmessage = ({ data }) => {
    if (ended) return
    const message = decode(String(data)) as Message
    if (message?.msg === 'connected') {
      if (!connected) {
        connected = true
        events.connected(message.session)
      }
    } else if (message?.msg === 'failed') end()
    else if (message?.msg === 'ping') send({ ...message, msg: 'pong' })
    else if (message?.msg === 'pong') {
      arrived = pinged ?? arrived
      pinged = undefined
    } else if (connected && message?.msg) events.message(message)
    heard()
  }

  return { send, check, close: end }
}
