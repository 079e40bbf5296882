// @vitest-environment node
import { once } from 'node:events'
import { request, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Readable } from 'node:stream'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { createLogin } from '../protocol/logins'
import { createDemoServer } from '../server'
import { world } from '../world'
import { permit } from './permissions'
import { serveUploads } from './serveUploads'
import { keep } from './store'

/**
 * The handler given here answers 404 to what the demo server hands on to it.
 */
const server = createDemoServer((_, response) => response.writeHead(404).end())
let origin: string
beforeAll(async () => {
  // Port 0 lets the system choose a free one, so the origin is known only after listening.
  await once(server.listen(0), 'listening')
  origin = `http://localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => void server.close())

/**
 * The first user who has the right, or with held = false the first who lacks it. The double
 * negation makes a user without any roles count as lacking it.
 */
const tokenOf = (right: string, held = true) =>
  createLogin(world.users.find(({ roles }) => !!roles?.includes(right) === held)[0]!._id).token

/**
 * Without files the form is empty, which the case "nothing in it" uses.
 */
function post(path: string, token: string, ...files: File[]) {
  const body = new FormData()
  for (const file of files) body.append('files[]', file)
  return fetch(origin + path, { method: 'POST', body, headers: { authorization: `Bearer ${token}` } })
}
const put = (address: string, size: number) =>
  fetch(origin + address, { method: 'PUT', body: new Uint8Array(size) }).then(({ status }) => status)
const grower = { _id: 'grower', roles: [] }
const file = (size: number, type = 'text/csv') => new File([new Uint8Array(size).fill(65)], 'list.csv', { type })

test('a file that staff send is stored and served back as it was', async () => {
  // Exactly the largest size accepted: one byte more gets 413 in the cases below.
  const answer = await post('/api/uploadBulkDevice', tokenOf('ADD_DEVICE_MGMT'), file(10_000_000))
  const { awsResponse } = (await answer.json()) as { awsResponse: { Location: string } }
  const back = await fetch(awsResponse.Location)
  expect(back.headers.get('content-type')).toBe('text/csv')
  expect((await back.arrayBuffer()).byteLength).toBe(10_000_000)
})

// The functions send only when their test runs, since the origin is not yet set while this table
// is built. "constructor" is a name that plain objects inherit, and must still count as an unknown
// address.
test.each([
  [401, 'without a login', () => post('/api/uploadBulkDevice', 'x', file(9))],
  [403, 'without the right', () => post('/api/uploadBulkDevice', tokenOf('ADD_DEVICE_MGMT', false), file(9))],
  [413, 'too large', () => post('/api/uploadBulkDevice', tokenOf('ADD_DEVICE_MGMT'), file(10_000_001))],
  [400, 'nothing in it', () => post('/api/uploadBulkDevice', tokenOf('ADD_DEVICE_MGMT'))],
  [415, 'no picture', () => post('/api/uploadarticleimagetos3', tokenOf('MANAGE_ARTICLES'), file(9))],
  [
    400,
    'an icon of no crop',
    () => post('/api/upload-crop-icon', tokenOf('ADD_CROP_V2_INFO_MGMT'), file(9, 'image/png')),
  ],
  [404, 'unknown address', () => post('/api/constructor', tokenOf('MANAGE_ARTICLES'), file(9))],
])('%i: %s', async (status, _, send) => {
  const answer = await send()
  expect(answer.status).toBe(status)
  expect(await answer.json()).toEqual({ message: expect.any(String) })
})

test('a permission stores one file of the size it was given for', async () => {
  const allowed = permit('feedImageUploadS3', grower, 'image/png', 5)
  // Announces five bytes, sends two and breaks off. That must not use up the permission: the full
  // upload after it succeeds, and only the one after that gets 403.
  const cut = request(origin + allowed.putTo, { method: 'PUT', headers: { 'content-length': 5 } })
  // Destroying the request raises an error event, which would fail the run if nobody listened.
  cut.on('error', () => {})
  // Waits until the two bytes are handed over, so that the request is cut in the middle and not
  // before it began.
  await new Promise((sent) => cut.write('ab', sent))
  cut.destroy()
  expect(await put(allowed.putTo, 5)).toBe(200)
  expect(await put(allowed.putTo, 5)).toBe(403)
  const picture = await fetch(origin + allowed.address)
  expect([picture.headers.get('content-type'), (await picture.arrayBuffer()).byteLength]).toEqual(['image/png', 5])
  expect(allowed.address).toMatch(/\.png$/)
  // From the third byte on: bytes 2, 3 and 4 of five, hence "2-4/5" and status 206.
  const part = await fetch(origin + allowed.address, { headers: { range: 'bytes=2-' } })
  expect([part.status, part.headers.get('content-range')]).toEqual([206, 'bytes 2-4/5'])

  expect(await put(permit('feedImageUploadS3', grower, 'image/png', 5).putTo, 6)).toBe(413)
  // A wrong type or a missing right is refused when the permission is asked for, before any byte
  // is sent.
  expect(() => permit('feedImageUploadS3', grower, 'text/html', 5)).toThrow('upload_wrong_type')
  expect(() => permit('attachedIssuePicsUploadS3', grower, 'image/png', 5)).toThrow('upload_not_allowed')
})

test('who stores more than there is room for loses the oldest of their own, nobody else theirs', async () => {
  const [mine, theirs] = [
    permit('feedImageUploadS3', grower, 'image/png', 5),
    permit('feedImageUploadS3', { _id: 'other' }, 'image/png', 5),
  ]
  // Stored first, so theirs is older than all that the grower stores here; age alone would drop it
  // first.
  await put(theirs.putTo, 5)
  await put(mine.putTo, 5)
  const bytes = Buffer.alloc(10_000_000)
  // Each file counts as 10,001,000 bytes with its extra. The room of 536,870,912 holds 53 of them
  // at most, so of 56 the first must go, and the small picture before them too.
  const many = Array.from({ length: 56 }, () => keep({ name: '', type: 'image/png', bytes }, grower._id))
  const found = [theirs.address, mine.address, many[0]!, many.at(-1)!].map(
    async (path) => (await fetch(origin + path, { method: 'HEAD' })).ok,
  )
  expect(await Promise.all(found)).toEqual([true, false, false, true])
})

test('uploads that never end leave the memory to others, until they are cut', async () => {
  const sender = { _id: 'sender', roles: ['UPDATE_PUSH_NOTIFICATIONS_IM'] }
  const part = Buffer.alloc(100_000_000)
  async function begin(parts: number) {
    // Stands in for a request: data comes only from push, and as the end is never pushed, the
    // upload stays open. In object mode a part counts as one item, whatever its size.
    const upload = Object.assign(new Readable({ objectMode: true, read() {} }), { method: 'PUT' })
    // Four parts fill the permitted size exactly, yet the upload still isn't over.
    const { putTo } = permit('inAppAnnouncementsVideoUploadS3', sender, 'video/mp4', 400_000_000)
    const end = serveUploads(upload as never as IncomingMessage, { setHeader() {} } as never as ServerResponse, putTo)
    for (let count = 0; count < parts; count++) upload.push(part)
    // Gives the handler a turn to take the parts before the next step measures what is left.
    await new Promise((taken) => setImmediate(taken))
    return async () => {
      upload.destroy()
      // A cut upload has to reject, and awaiting that makes sure the handler is done before others
      // try again.
      await expect(end).rejects.toThrow()
    }
  }
  const sendOther = () => put(permit('feedImageUploadS3', grower, 'image/png', 5).putTo, 5)
  // Begun one after the other, 400,000,000 bytes and then 100,000,000. With both held even five
  // bytes get 503; cutting the short one is enough to let them in.
  const [cutLong, cutShort] = [await begin(4), await begin(1)]
  expect(await sendOther()).toBe(503)
  await cutShort()
  expect(await sendOther()).toBe(200)
  await cutLong()
})
