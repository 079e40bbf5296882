import type { WebSocket } from 'ws'
import type { Message } from '../../src/backend/line'
import { encode } from '../../src/backend/wireValues'

/** What goes out over a socket, each message late by `delay`. Before it, `relieve` ends lines that read too little. */
export function createOutbox(socket: WebSocket, delay: number, relieve: () => void) {
  const timers = new Set<NodeJS.Timeout>()
  let late = 0
  let muted = false

  /** Something for later that ends with the line. */
  function after(milliseconds: number, act: () => void) {
    const timer = setTimeout(() => {
      timers.delete(timer)
      act()
    }, milliseconds)
    timers.add(timer)
  }

  const unread = () => socket.bufferedAmount + late

  socket.on('close', () => timers.forEach((timer) => clearTimeout(timer)))

  return {
    after,
    unread,
    mute: () => (muted = true),
    /** Gives the message's length. */
    send(message: Message) {
      const text = encode(message)
      relieve()
      if (muted || socket.readyState !== socket.OPEN) return text.length
      if (!delay) socket.send(text)
      else {
        late += text.length
        after(delay, () => {
          late -= text.length
          socket.send(text)
        })
      }
      return text.length
    },
  }
}
