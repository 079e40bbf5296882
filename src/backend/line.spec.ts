// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { openLine } from './line'

const WebSocket = globalThis.WebSocket

/** A line that is up and carries `rate` characters a second; the device hides `hidden` of those it has not sent yet. */
function open(rate: number, hidden: number) {
  const events = { opened: vi.fn(), connected: vi.fn(), message: vi.fn(), ended: vi.fn() }
  let waiting = 0
  const pings: number[] = []
  const socket = {
    get bufferedAmount() {
      return Math.max(0, waiting - hidden)
    },
    onmessage: (_: { data: string }) => {},
    close: () => clearInterval(timer),
    send(text: string) {
      waiting += text.length
      // A ping is kept as the count of characters up to its end, so its pong comes only once
      // everything before it has gone.
      if (text.includes('"ping"')) pings.push(waiting)
    },
  }
  const timer = setInterval(() => {
    const gone = Math.min(waiting, rate / 10)
    waiting -= gone
    pings.forEach((_, index) => (pings[index]! -= gone))
    while (pings.length && pings[0]! <= 0) {
      pings.shift()
      socket.onmessage({ data: '{"msg":"pong"}' })
    }
  }, 100)
  // A function, not an arrow, because it is called with new; the object it returns takes the
  // instance's place.
  globalThis.WebSocket = function () {
    return socket
  } as unknown as typeof globalThis.WebSocket
  const line = openLine('ws://farm.example/websocket', events)
  socket.onmessage({ data: '{"msg":"connected"}' })
  socket.onmessage({ data: '{"msg":"connected"}' })
  return { line, events, stall: () => (rate = 0) }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  globalThis.WebSocket = WebSocket
})

const PHOTO = { msg: 'method', photo: 'x'.repeat(6_700_000) }

// At 50,000 a second the photo takes 134 s, at 40,000 about 168 s, both within the 230 s that
// pass.
test.each([
  ['a weak signal', 50_000, 200_000],
  ['a device that hides much of what it has not sent', 40_000, 4_000_000],
])('a photo that takes minutes keeps its line with %s', (_, rate, hidden) => {
  const { line, events } = open(rate, hidden)
  line.send(PHOTO)
  vi.advanceTimersByTime(30_000)
  // The ping sent after 20 s of silence still waits behind the photo, so this check sends no
  // second one and only sets the wait anew.
  line.check(5_000)
  vi.advanceTimersByTime(200_000)
  expect(events.ended).not.toHaveBeenCalled()
  expect(events.connected).toHaveBeenCalledOnce()
})

test('a dead line ends soon, and in the end also under a photo', () => {
  const idle = open(50_000, 0)
  vi.advanceTimersByTime(15_000)
  idle.stall()
  // The ping goes out at 20 s and gets 10 s for its pong, so the line ends at 30 s, just before
  // these 31 s are over.
  vi.advanceTimersByTime(16_000)
  expect(idle.events.ended).toHaveBeenCalledOnce()

  const busy = open(50_000, 200_000)
  busy.line.send(PHOTO)
  vi.advanceTimersByTime(30_000)
  busy.stall()
  // The wait begun at 20 s lasts 10 s plus about 1,200,000 / 32 ms, until some 67.5 s. The buffer
  // had drained further before the stall, so one more wait follows, to about 131 s.
  vi.advanceTimersByTime(300_000)
  expect(busy.events.ended).toHaveBeenCalledOnce()
})
