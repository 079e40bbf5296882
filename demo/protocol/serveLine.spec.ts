// @vitest-environment node
import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { setTimeout as pause } from 'node:timers/promises'
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import type { Message } from '../../src/backend/line'
import { createDemoServer } from '../server'
import { restoreWorld } from '../testing'
import { feedPosts } from '../world'
import { createLogin } from './logins'

const server = createDemoServer(() => {})
const sockets: WebSocket[] = []
let port: number
beforeAll(async () => {
  // Port 0 lets the system choose a free one.
  await once(server.listen(0), 'listening')
  port = (server.address() as AddressInfo).port
})
afterEach(() => {
  // Taking the sockets out of the list while closing them leaves it empty for the next test.
  sockets.splice(0).forEach((socket) => socket.terminate())
  vi.useRealTimers()
})
afterAll(() => void server.close())
restoreWorld()

async function open(query = '') {
  const socket = new WebSocket(`ws://localhost:${port}/websocket?${query}`)
  sockets.push(socket.on('error', () => {}))
  const refused: unknown[] = []
  const waiting = new Map<unknown, (answer: Message) => void>()
  socket.on('message', (data) => {
    const message = JSON.parse(String(data)) as Message
    if (message.msg === 'nosub') refused.push(message.id)
    if (message.msg === 'result') waiting.get(message.id)?.(message)
  })
  await once(socket, 'open')
  const send = (message: Message) => socket.send(JSON.stringify(message))
  function call(name: string, method: string, ...params: unknown[]) {
    // The id follows from the name alone: 'rain' gets twenty dashes, on whichever line it is sent.
    // Posting the same text again therefore looks like the same call coming back, which the tests
    // on repeated saves need.
    const id = name.padEnd(24, '-')
    send({ msg: 'method', id, method, params })
    return new Promise<Message>((resolve) => waiting.set(id, resolve))
  }
  return {
    socket,
    refused,
    send,
    call,
    signIn: () => call('in', 'login', { resume: createLogin('user-9000000001').token }),
    post: (message: string) => call(message, 'saveUserPost', { content: { message } }),
  }
}

const posts = (message: string) => feedPosts.find(({ feed }) => feed.content?.message === message).length

test('a save that comes again after most of a day, and many calls of others, is not carried out twice', async () => {
  // Only the date is faked, so sockets and their timers go on as usual while the clock jumps by 23
  // hours.
  vi.useFakeTimers({ toFake: ['Date'] })
  const first = await open()
  await first.signIn()
  await first.post('rain')
  first.socket.terminate()

  const stranger = await open()
  await Promise.all(Array.from({ length: 5001 }, (_, at) => stranger.call(String(at), 'nothing')))
  vi.setSystemTime(Date.now() + 23 * 3_600_000)

  const again = await open()
  await again.signIn()
  await again.post('rain')
  expect(posts('rain')).toBe(1)
})

test('nor is one whose answer never came, though the line seemed to live', async () => {
  // The interval must be faked before the line opens, because its heartbeat starts then and would
  // otherwise run in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const silent = await open('mute=0.1')
  void silent.signIn()
  // Muting begins after 100 ms. By now it is in force, so the post is carried out but its answer
  // is never sent.
  await pause(150)
  void silent.post('hail')
  await vi.waitFor(() => expect(posts('hail')).toBe(1))
  const heartbeat = once(silent.socket, 'ping')
  vi.advanceTimersByTime(60_000)
  await heartbeat
  await pause(50)

  const again = await open()
  await again.signIn()
  await again.post('hail')
  expect(posts('hail')).toBe(1)
})

test.each(['before', 'after'])(
  'a user has one limit for what all lines follow, also from %s the sign-in',
  async (when) => {
    // Three lines with 200 each ask for 600, and a user may have 500. Signed in first, the third
    // line finds room for 100 and is refused the rest. Signed in afterwards, each line has its 200
    // as a stranger; the third then brings the user to 600, and publishing anew drops
    // subscriptions until 500 are left.
    const lines = await Promise.all([open(), open(), open()])
    for (const line of lines) {
      if (when === 'after') await line.signIn()
      for (let at = 0; at < 200; at++) line.send({ msg: 'sub', id: String(at), name: 'userData', params: [] })
      // Messages are handled in order, so this answer shows that the subscriptions before it have
      // been dealt with.
      await line.call('all', 'nothing')
      if (when === 'before') await line.signIn()
    }
    expect(lines.map(({ refused }) => refused.length)).toEqual([0, 0, 100])
  },
)

const begun: [string, (socket: WebSocket) => void][] = [
  [
    'announced',
    (socket) => {
      // Announces 30 million bytes that never follow. It goes to the socket underneath, since
      // `send` would supply the content too.
      const head = Buffer.alloc(14)
      head.writeUInt16BE(0x01ff)
      head.writeUInt32BE(30_000_000, 6)
      ;(socket as unknown as { _socket: NodeJS.WritableStream })._socket.write(head)
    },
  ],
  ['packed', (socket) => socket.send('x'.repeat(30_000_000), { fin: false })],
]
test.each(begun)('and one for messages that never end: %s', async (_, begin) => {
  const lines = await Promise.all([open(), open(), open(), open()])
  const ends = vi.fn()
  for (const { signIn, socket } of lines) {
    await signIn()
    begin(socket.on('close', ends))
  }
  // Four unfinished messages of 30 million would make 120 million where 100 are allowed. One line
  // has to go; the other three fit with 90, and a further login still gets through.
  await Promise.race(lines.map(({ socket }) => once(socket, 'close')))
  await (await open()).signIn()
  expect(ends).toHaveBeenCalledOnce()
})
