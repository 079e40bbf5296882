// @vitest-environment node
import { once } from 'node:events'
import { setTimeout as pause } from 'node:timers/promises'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { loginToken, openFarm } from '../../e2e/farm'
import { createClient } from '../../src/backend/client'

vi.stubGlobal('WebSocket', WebSocket)
// Node reads this when a process starts, so it has to be set before openFarm() and doesn't limit
// the test itself. With some 300 MB of heap, a server that hoards messages fails soon.
vi.stubEnv('NODE_OPTIONS', '--max-old-space-size=300')

let farm: Awaited<ReturnType<typeof openFarm>>
/**
 * What has to be stopped at the end, run before the farm itself closes.
 */
const ends: (() => void)[] = []
beforeAll(async () => void (farm = await openFarm()))
afterAll(() => {
  ends.forEach((end) => end())
  farm.close()
})

/**
 * A function, because the farm has no address until beforeAll() is done. An https address would
 * turn into wss.
 */
const address = () => `${farm.address.replace('http', 'ws')}/websocket`

async function signIn(mobile: string) {
  const client = createClient({ address, pause: () => 20 })
  ends.push(client.stop)
  client.connect()
  await client.call('login', [{ resume: await loginToken(farm.address, mobile) }])
  return { ...client, call: (method: string, ...args: unknown[]) => client.call(method, args) }
}

/** Sends as long as the server takes it. */
async function flood(texts: Iterable<string>, { query = '', reads = true, fin = true } = {}) {
  // Compressed, these repetitive texts would shrink to almost nothing on their way.
  const socket = new WebSocket(address() + query, { perMessageDeflate: false })
  // The server may well cut the line, and an error event without a listener would be thrown.
  socket.on('error', () => {})
  ends.push(() => socket.terminate())
  await once(socket, 'open')
  // Answers then aren't taken off the connection and pile up towards the server.
  if (!reads) socket.pause()
  for (const text of texts) {
    // With `fin` false, all texts are pieces of one message that never ends.
    socket.send(text, { fin })
    // Goes on once no more than 2 MB wait to be sent. After 51 pauses of 10 ms, about half a
    // second, the server is taken to have stopped reading, and the rest isn't sent.
    for (let tries = 0; socket.bufferedAmount > 2_000_000; tries++) {
      if (tries > 50) return socket
      await pause(10)
    }
  }
  return socket
}

const times = (count: number, text: (index: number) => string) => Array.from({ length: count }, (_, at) => text(at))
/**
 * 4000 times 100,000 characters make 400 MB, more than the heap set above can hold.
 */
const pings = times(4000, () => `{"msg":"ping","id":"${'x'.repeat(100_000)}"}`)
const nested = `${'['.repeat(200_000)}${']'.repeat(200_000)}`
/**
 * The first and the last moment a Date can stand for; one millisecond beyond is an invalid date.
 */
const [dawn, doom] = [new Date(-8.64e15), new Date(8.64e15)]

const login = async (mobile: string) =>
  `{"msg":"method","id":"0","method":"login","params":[{"resume":"${await loginToken(farm.address, mobile)}"}]}`

test.each<[string, () => Promise<unknown>]>([
  ['an odd greeting', () => flood(['{"msg":"connect","version":"1","session":{"toString":1}}'])],
  ['lists inside each other', () => flood([`{"msg":"ping","id":${nested}}`])],
  ['answers that are to come in 23 days', () => flood(pings, { query: '?delay=2000000000' })],
  ['answers that nobody reads', () => flood(pings, { reads: false })],
  [
    'a message without an end',
    async () => {
      // 30 million characters in one unfinished message; the server is expected to close the line
      // by itself.
      const parts = times(30, () => 'x'.repeat(1_000_000))
      const socket = await flood(parts, { fin: false })
      await vi.waitFor(() => expect(socket.readyState).toBe(socket.CLOSED))
    },
  ],
  [
    '20,000 subscriptions',
    async () => {
      // The number also goes into the parameters, so that no two subscriptions are alike.
      const subscribe = (at: number) => `{"msg":"sub","id":"${at}","name":"getGlobalFeeds","params":[${at}]}`
      await flood([await login('9000000001'), ...times(20_000, subscribe)])
      const { call } = await signIn('9000000001')
      // The flooding line is still open, so this post arrives while its subscriptions stand.
      await call('saveUserPost', { content: { message: 'Who reads this?' } })
    },
  ],
  [
    '20,000 questions',
    async () => {
      const ask = (at: number) => `{"msg":"method","id":"${at}","method":"getDeviceList","params":[{"page":100000}]}`
      await flood([await login('9000000033'), ...times(20_000, ask)])
    },
  ],
  [
    'dates of no season',
    async () => {
      const { call } = await signIn('9000000001')
      const begin = { plotId: 'plot-thompson', transplantedOn: dawn }
      await expect(call('saveTransplantationDate', begin)).rejects.toMatchObject({ error: 'INVALID_DATE' })
      const period = { startDate: dawn, endDate: doom }
      await call('irrigationIntegration.getPlotIrrigationAnalyticsByTime', 'plot-thompson', '', period)
    },
  ],
  [
    'a right that is lost while one looks',
    async () => {
      const [viewer, grower] = await Promise.all([signIn('9000000010'), signIn('9000000001')])
      const { ready, error } = viewer.subscribe('actions', [10])
      // Waiting for `ready` first makes sure that the right is lost during a running subscription,
      // not before it began.
      await vi.waitFor(() => expect(ready.value).toBe(true))
      await grower.call('updateAccessRight', 'user-9000000010', 'VIEW_ACTION', false)
      await vi.waitFor(() => expect(error.value?.error).toBe(403))
    },
  ],
])('the server outlives %s', async (_, attack) => {
  await attack()
  // A new client on its own line shows that the server still answers, whatever became of the lines
  // before.
  const visitor = createClient({ address })
  ends.push(visitor.stop)
  visitor.connect()
  expect(await visitor.call('doesUserExist', ['9000000001', '+91', 'en'])).toBe(true)
})
