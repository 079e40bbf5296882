import type { WebSocket } from 'ws'
import type { Message } from '../../src/backend/line'
import { encode } from '../../src/backend/wireValues'

/** Characters that may wait for somebody who reads nothing; who comes back gets all news anyway. */
const MOST = 50_000_000

/** What goes out over a socket, each message late by `delay`. */
export function createOutbox(socket: WebSocket, delay: number) {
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
      if (muted || socket.readyState !== socket.OPEN) return text.length
      if (unread() > MOST) socket.terminate()
      else if (!delay) socket.send(text)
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
