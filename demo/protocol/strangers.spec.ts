// @vitest-environment node
import { once } from 'node:events'
import { connect, type AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { createClient } from '../../src/backend/client'
import { createDemoServer } from '../server'
import { passwordDigest } from './passwords'

vi.stubGlobal('WebSocket', WebSocket)
// The same code is handed in below to confirm a number.
vi.stubEnv('DEMO_CODE', '123456')

const server = createDemoServer(() => {})
const ends: (() => void)[] = []
let port: number
beforeAll(async () => {
  await once(server.listen(0), 'listening')
  port = (server.address() as AddressInfo).port
})
afterAll(() => {
  ends.forEach((end) => end())
  server.close()
})

function open() {
  const client = createClient({ address: () => `ws://localhost:${port}/websocket`, pause: () => 20 })
  client.connect()
  // Clients are stopped after the last test, before the server closes.
  ends.push(client.stop)
  return { call: (method: string, ...args: unknown[]) => client.call(method, args), restart: client.restart }
}

/**
 * The handshake is written by hand on a plain connection, so that frames can follow which a proper
 * client would not send. The last item, after the joining line break, makes the empty line that
 * ends the headers.
 */
const UPGRADE = [
  'GET /websocket HTTP/1.1',
  'Host: localhost',
  'Connection: Upgrade',
  'Upgrade: websocket',
  'Sec-WebSocket-Version: 13',
  'Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==',
  '\r\n',
].join('\r\n')
const MASK = [0, 0, 0, 0]

test.each([
  ['a frame that is no message', [0x81, 0x84, ...MASK, ...Buffer.from('null')]],
  ['a frame that is not text', [0x81, 0x82, ...MASK, 0xc3, 0x28]],
  ['a frame without a mask', [0x81, 0x02, 0x7b, 0x7d]],
  ['a frame of four gigabytes', [0x81, 0xff, 0, 0, 0, 1, 0, 0, 0, 0, ...MASK]],
  ['a reset', []],
])('%s ends one line at most', async (_, frame) => {
  const stranger = connect(port, 'localhost').on('error', () => {})
  stranger.write(UPGRADE)
  // Waits for the handshake's reply before the frame, and for the server's reaction after it, so
  // that the reset doesn't overtake either. The case without a frame resets at once.
  if (frame.length) {
    await once(stranger, 'data')
    stranger.write(Buffer.from(frame))
    await once(stranger, 'data')
  }
  stranger.resetAndDestroy()
  // An answer on a new line shows that the server has survived.
  expect(await open().call('doesUserExist', '9000000001', '+91', 'en')).toBe(true)
})

test('after ten wrong passwords the right one opens nothing either', async () => {
  const { call } = open()
  const signIn = (password: string) =>
    call('login', { user: { username: '9000000008' }, password: { digest: passwordDigest(password) } })
  // Twelve right passwords are more than the ten tries allowed, so this passes only if successful
  // ones are taken back. The ten wrong ones then use up the limit, and the next try is refused
  // before its password is looked at.
  for (let count = 0; count < 12; count++) await signIn('farm1234')
  for (let count = 0; count < 10; count++) await expect(signIn(`guess ${count}`)).rejects.toMatchObject({ error: 403 })
  await expect(signIn('farm1234')).rejects.toMatchObject({ error: 'too-many-requests' })
})

test('a confirmed number outlives its line, and takes no password that the sign-in page refuses', async () => {
  const account = { username: '8123450000', countryCode: '+91', profile: { name: '', lang: 'en' }, email: '' }
  const { call, restart } = open()
  await call('doesUserExist', account.username, '+91', 'en')
  await call('validateMobileNumber', account.username, '+91', '123456')
  // The line that confirmed the number is gone after this, so registering works only if the
  // confirmation is kept elsewhere.
  restart()
  // Two characters are refused and three accepted. The refusal must not use up the confirmation,
  // or the second attempt would fail as well.
  await expect(call('registerNewAccount', { ...account, password: 'ab' })).rejects.toMatchObject({ error: 400 })
  await call('registerNewAccount', { ...account, password: 'abc' })
  expect(await call('doesUserExist', account.username, '+91', 'en')).toBe(true)
})
