// @vitest-environment node
import { afterEach, expect, test, vi } from 'vitest'
import { reactive, watchEffect } from 'vue'
import { LIMITS } from '@/limits'
import { createCalls } from './calls'
import type { Client } from './client'
import { reply, startServer, type Peer } from './testLine'
import { decode, encode, ObjectId } from './wireValues'
import type { Message } from './line'

type Doc = { _id: string; name?: string; size?: number }

const ends: (() => void)[] = []
// The client stops before its server, so that it doesn't take the end of the line for a loss and
// connect again.
afterEach(() => ends.splice(0).forEach((end) => end()))

async function start(answer: (message: Message, peer: Peer) => void, options = {}, greets = true) {
  const server = await startServer(answer, greets)
  const client: Client = server.client(options)
  client.connect()
  ends.push(client.stop, server.stop)
  return { server, client, docs: client.documents.collection<Doc>('plots') }
}

/**
 * Sends one document the way a publication does. The tests call it for new documents and for ones
 * that the client already has.
 */
const add = ({ send }: Peer, id: string, fields: object) => send({ msg: 'added', collection: 'plots', id, fields })

test('a call that waits when the line is cut goes out again under its id, after sign-in and subscriptions', async () => {
  const ids: unknown[] = []
  const { client, server } = await start((message, peer) => {
    if (message.msg === 'sub') return peer.send({ msg: 'ready', subs: [message.id] })
    if (message.method === 'login') return reply(peer, message)
    ids.push(message.id)
    // Cut after the call has arrived but before any answer: the client can't know whether it took
    // effect. The same id on the second line marks it as the same call, not a second booking.
    if (peer.line === 1) peer.cut()
    else reply(peer, message, 'booked')
  })
  client.onConnected(async () => void (await client.ask('login')))
  client.subscribe('plots', [])
  const settled = vi.fn()
  await client.call('book', []).then(settled)
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(settled.mock.calls).toEqual([['booked']])
  expect(ids[0]).toBe(ids[1])
  // The order matters: the call must run as the signed-in user, and its effect must reach
  // subscriptions that exist again.
  const second = ['2 connect', '2 method login', '2 sub plots', '2 method book']
  expect(server.received.filter((line) => line.startsWith('2'))).toEqual(second)
})

test('an answered call whose documents were cut off is done when the subscriptions have brought them', async () => {
  const { client, docs, server } = await start((message, peer) => {
    if (message.msg === 'method') {
      // A result without the `updated` message: the call keeps it and goes on waiting for its
      // documents. The cut comes in that gap.
      peer.send({ msg: 'result', id: message.id, result: 1 })
      setTimeout(peer.cut, 10)
    } else {
      if (peer.line === 2) add(peer, 'new', { name: 'Hill' })
      peer.send({ msg: 'ready', subs: [message.id] })
    }
  })
  client.subscribe('plots', [])
  await client.call('addPlot', [])
  // The document is sent on the second line only, so finding it here shows that the call settled
  // after the subscription was ready again. Having its result already, the call isn't sent a
  // second time.
  expect(docs.findOne('new')?.name).toBe('Hill')
  expect(server.received.filter((line) => line.includes('addPlot'))).toHaveLength(1)
})

test('a server that accepts and says nothing, at once or later, is given up', async () => {
  // Milliseconds, short enough for several lines to be opened and given up within the test.
  const patience = { open: 30, silence: 30, pong: 30 }
  const mute = await start(() => {}, { patience }, false)
  // More than two lines means that at least two silent ones were given up.
  await vi.waitFor(() => expect(mute.server.lines()).toBeGreaterThan(2))
  const { client, server } = await start(() => {}, { patience })
  // Five times each patience: a line on which the server does its part must outlast them all.
  await new Promise((resolve) => setTimeout(resolve, 150))
  expect(server.lines()).toBe(1)
  expect(client.status.value).toBe('connected')
})

test('a burst of documents is shown in few steps, and redraws only what shows them', async () => {
  const { client, docs } = await start((message, peer) => {
    if (message.msg === 'method') return (add(peer, 'p7', { name: 'seen' }), reply(peer, message))
    for (let i = 0; i < 5000; i++) add(peer, `p${i}`, { name: `Plot ${i}`, size: i })
    peer.send({ msg: 'ready', subs: [message.id] })
  })
  const runs = { all: 0, large: 0, one: 0 }
  const { ready } = client.subscribe('plots', [])
  // With `sync` the effect runs at each change instead of once per tick, so the counter shows how
  // many steps the 5000 documents came in.
  watchEffect(() => void (docs.find(), runs.all++), { flush: 'sync' })
  await vi.waitFor(() => expect(ready.value).toBe(true), 5000)
  expect(docs.find()).toHaveLength(5000)
  expect(runs.all).toBeLessThan(100)

  watchEffect(() => void (docs.find(({ size = 0 }) => size >= 4990, { sort: { size: -1 }, limit: 5 }), runs.large++), {
    flush: 'sync',
  })
  watchEffect(() => void (docs.findOne('p8'), runs.one++), { flush: 'sync' })
  const all = runs.all
  await client.call('rename', [])
  expect(docs.findOne('p7')).toEqual({ _id: 'p7', name: 'seen' })
  // Each effect ran once when it was made. The change to p7 reruns only the full list: its size
  // was 7 and is now missing, so it is outside the 4990 and more both before and after, and p8 is
  // another document.
  expect(runs).toEqual({ all: all + 1, large: 1, one: 1 })
  expect(docs.find(({ size = 0 }) => size >= 4990, { sort: { size: -1 }, limit: 2 }).map((d) => d.size)).toEqual([
    4999, 4998,
  ])
})

test('documents from before a loss stay until every subscription has answered, however long that takes', async () => {
  let answer = () => {}
  const { client, docs, server } = await start((message, peer) => {
    // Replaced with each message, so after the cut it answers the subscription of the second line.
    answer = () => peer.send({ msg: 'ready', subs: [message.id] })
    if (peer.line === 1) {
      add(peer, 'sold', { name: 'Sold' })
      add(peer, 'kept', { name: 'Old', size: 3 })
      answer()
      setTimeout(peer.cut, 20)
    } else add(peer, 'kept', { name: 'New' })
  })
  client.subscribe('plots', [])
  await vi.waitFor(() => expect(docs.findOne('kept')?.name).toBe('New'))
  // Faked only now, since the cut and the second line need real time. Ten minutes then pass
  // without `ready`, and nothing may be cleared or reconnected meanwhile.
  vi.useFakeTimers()
  await vi.advanceTimersByTimeAsync(10 * 60_000)
  vi.useRealTimers()
  expect(server.lines()).toBe(2)
  // Until `ready` the new fields are laid over the old document, so size 3 is still there.
  // Afterwards only what the second line has sent counts: the size goes, and so does the sold
  // plot.
  expect(docs.findOne('kept')).toEqual({ _id: 'kept', name: 'New', size: 3 })
  expect(docs.findOne('sold')).toBeDefined()
  answer()
  await vi.waitFor(() => expect(docs.find()).toEqual([{ _id: 'kept', name: 'New' }]))
})

test('a null is a missing value, but for what a call is given, raw messages and the rain that nobody knows yet', async () => {
  const fields = { plots: null, crops: [null, { age: null }, 3], chance_of_rain_derived: null }
  const { client, docs } = await start((message, peer) => {
    add(peer, 'p1', fields)
    peer.send({ msg: 'added', collection: 'DeviceTelemetry', id: 'raw', fields })
    // The parameters go back as a text, in which decoding can't touch the nulls: it shows what the
    // server was really given.
    reply(peer, message, { ...fields, given: JSON.stringify(message.params) })
  })
  // A null field becomes undefined, while a null in a list is dropped, so three crops become two.
  // `toStrictEqual` is needed because `toEqual` takes an undefined field and an absent one for the
  // same.
  const expected = { plots: undefined, crops: [{ age: undefined }, 3], chance_of_rain_derived: null }
  expect(await client.call('ask', [null, [null]])).toStrictEqual({ ...expected, given: '[null,[null]]' })
  expect(docs.findOne('p1')).toStrictEqual({ _id: 'p1', ...expected })
  expect(client.documents.collection('DeviceTelemetry').findOne('raw')).toStrictEqual({ _id: 'raw', ...fields })
})

test('a question ends without an answer, a save never does; the time without a line doesn’t count', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const sent: Message[] = []
  const calls = createCalls((message) => void sent.push(message), 10)
  const ended: string[] = []
  // `isQuestion` goes by the name: `getPlots` matches with `get` and a capital, `addPlot` doesn't
  // and therefore gets no time limit.
  for (const method of ['getPlots', 'addPlot']) calls.make(method, [], 'same', true).catch(() => ended.push(method))
  await vi.advanceTimersByTimeAsync(LIMITS.answer - 1)
  // Just before the limit runs out the line is lost, which clears the timer. Sending again starts
  // the whole limit anew, so the question also outlasts the next stretch of nearly the same
  // length.
  calls.lineLost()
  await vi.advanceTimersByTimeAsync(10 * LIMITS.answer)
  calls.sendWaiting(true)
  await vi.advanceTimersByTimeAsync(LIMITS.answer - 1)
  expect(ended).toEqual([])
  await vi.advanceTimersByTimeAsync(10 * LIMITS.answer)
  expect(ended).toEqual(['getPlots'])
  vi.useRealTimers()
})

test('typed values survive the way out and back, inside reactive records too', async () => {
  const { client } = await start((message, peer) => reply(peer, message, message.params))
  const record = {
    at: new Date('2026-03-01T04:00:00Z'),
    owner: new ObjectId('5f0c1a2b3c4d5e6f70819203'),
    picture: new Uint8Array([0, 127, 255]),
    list: [{ when: new Date(0) }, Number.POSITIVE_INFINITY],
    rule: { $gt: 5, $date: 'a field of that name' },
    lookalike: { $date: 1 },
    nothing: undefined,
  }
  // An undefined field doesn't go over the line, so it isn't expected back.
  const { nothing: _, ...expected } = record
  const [plain, proxy] = (await client.call('echo', [
    record,
    reactive(structuredClone({ a: [record.at] })),
  ])) as unknown[]
  expect(plain).toEqual(expected)
  expect(proxy).toEqual({ a: [record.at] })
  // Here the typed values are reached through the proxy of an outer record, not handed over as
  // they are.
  const [wrapped] = (await client.call('echo', [reactive({ record })])) as { record: unknown }[]
  expect(wrapped?.record).toEqual(expected)
})

// An object whose only key is `$date` would be read back as a date, so it is wrapped in `$escape`;
// with a second key it can't be mistaken and goes as it is. Ids are written in lower case. The
// bytes 0, 127, 255 are `AH//` in base64.
test.each([
  [new Date(5), '{"$date":5}'],
  [new ObjectId('5F0C1A2B3C4D5E6F70819203'), '{"$type":"oid","$value":"5f0c1a2b3c4d5e6f70819203"}'],
  [new Uint8Array([0, 127, 255]), '{"$binary":"AH//"}'],
  [[NaN, -Infinity], '[{"$InfNaN":0},{"$InfNaN":-1}]'],
  [{ $date: 1, $gt: 2 }, '{"$date":1,"$gt":2}'],
  [{ $date: 1 }, '{"$escape":{"$date":1}}'],
])('%j goes over the line as other backends write it', (value, text) => {
  expect(encode(value)).toBe(text)
  expect(decode(text)).toEqual(value)
})

test('those who ask for the same share a subscription; after a refusal the next asks anew', async () => {
  const { client, server } = await start((message, peer) => {
    if (message.msg === 'sub') peer.send({ msg: 'nosub', id: message.id, error: { error: 403, reason: 'No' } })
  })
  const first = client.subscribe('plots', [1])
  client.subscribe('plots', [1])
  await vi.waitFor(() => expect(first.error.value?.reason).toBe('No'))
  client.subscribe('plots', [1])
  // Three subscriptions, two messages: the first two share one, and the third can't join it
  // because it has been refused.
  await vi.waitFor(() => expect(server.received).toEqual(['1 connect', '1 sub plots', '1 sub plots']))
})

test('a subscription that a busy server refuses after a cut is asked again, and its documents stay', async () => {
  let refusals = 0
  const { client, docs } = await start((message, peer) => {
    const { id } = message
    // Three refusals on the second line, then an answer. Unlike the 403 above, being too busy
    // isn't final: the subscription is asked again on the same line.
    if (peer.line === 2 && refusals < 3) {
      refusals++
      return peer.send({ msg: 'nosub', id, error: { error: 'too-many-requests' } })
    }
    add(peer, 'kept', { name: `Line ${peer.line}` })
    peer.send({ msg: 'ready', subs: [id] })
    if (peer.line === 1) setTimeout(peer.cut, 20)
  })
  const { ready, error } = client.subscribe('plots', [])
  const names = new Set<string | undefined>()
  await vi.waitFor(() => {
    names.add(docs.findOne('kept')?.name)
    expect(names).toContain('Line 2')
  })
  // Undefined is what the first looks may find, before any document has come. A set keeps the
  // order in which the names were first seen.
  expect([...names].filter(Boolean)).toEqual(['Line 1', 'Line 2'])
  // The handle from before the cut is still good: it ends up ready, with no trace of the refusals
  // in `error`.
  expect([refusals, ready.value, error.value]).toEqual([3, true, undefined])
  expect(docs.find()).toHaveLength(1)
})
