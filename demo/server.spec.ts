// @vitest-environment node
import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import SimpleDDP from 'simpleddp'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { createAccounts } from '../src/backend/accounts'
import { createClient } from '../src/backend/client'
import type { User } from '../src/backend/records'
import { memoryStore } from '../src/backend/storage'
import { passwordDigest } from './protocol/passwords'
import { createDemoServer } from './server'
import { world } from './world'

// Must be in place before a test opens a client, as the tests run in Node with the class of `ws`.
vi.stubGlobal('WebSocket', WebSocket)
// The code that the tests below enter as the right one; '000000' serves as a wrong one.
vi.stubEnv('DEMO_CODE', '123456')

const MOBILE = '9000000001'
/**
 * Pages are not needed here, so the handler for files does nothing.
 */
const server = createDemoServer(() => {})
const ends: (() => void)[] = []
let port: number

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which is known only once the server listens.
  await once(server.listen(0), 'listening')
  port = (server.address() as AddressInfo).port
})
// `splice(0)` empties the list while handing out its entries, so a client of an earlier test is
// stopped once.
beforeEach(() => ends.splice(0).forEach((end) => end()))
// The clients of the last test are still open, as no further `beforeEach` comes to stop them.
afterAll(() => {
  ends.forEach((end) => end())
  server.close()
})

/** A device of its own: what it stores outlives the page, as a reload shows. */
function open(storage = new Map<string, string>(), query = '') {
  // The short pause keeps reconnecting quick. `query` lets a test ask the server for trouble, such
  // as 'hang=logout'.
  const client = createClient({ address: () => `ws://localhost:${port}/websocket?${query}`, pause: () => 20 })
  const accounts = createAccounts(client, memoryStore(storage), 50)
  client.connect()
  ends.push(client.stop)
  return { client, ...accounts, storage, users: client.documents.collection<User>('users') }
}

test('a sign-in is kept for the next visit, and ends everywhere with a new password', async () => {
  const phone = open()
  await phone.signIn(MOBILE, 'farm1234')
  // The same storage without a password: only what the first visit stored can sign this client in.
  const { client, ...again } = open(phone.storage)
  // True at once, before the server has answered, so a page can wait instead of showing the
  // sign-in.
  expect(again.resuming.value).toBe(true)
  await vi.waitFor(() => expect(again.userId.value).toBe(`user-${MOBILE}`))
  expect(again.resuming.value).toBe(false)

  const laptop = open()
  // The address in mixed case leads to the same user as the mobile number, which the last check on
  // `laptop` confirms.
  await laptop.signIn('Asha.Patil@example.com', 'farm1234')
  client.subscribe('userData', [])
  await vi.waitFor(() => expect(again.users.find()).toHaveLength(1))
  const lost = vi.fn()
  again.onLoginLost(lost)
  // The rejection is caught right away and becomes a plain value, so it cannot surface as
  // unhandled before it is awaited.
  const waiting = client.call('book', []).catch((error) => error)
  await laptop.changePassword('farm1234', 'grapes')
  await vi.waitFor(() => expect(lost).toHaveBeenCalledOnce())
  // Answered just before the line was cut, or ended with the sign-in: settled either way.
  expect([404, 'signed-out']).toContain(((await waiting) as { error: unknown }).error)
  expect(again.userId.value).toBeUndefined()
  expect(again.users.find()).toEqual([])
  expect(again.loginToken()).toBeUndefined()
  // The device that changed the password stays signed in; only the other one is thrown out.
  expect(laptop.userId.value).toBe(`user-${MOBILE}`)
  await expect(again.signIn(MOBILE, 'farm1234')).rejects.toMatchObject({ error: 403 })
  // The world is shared by all tests here, so the old password has to come back for those that
  // follow.
  await laptop.changePassword('grapes', 'farm1234')
})

test('a sign-out without a connection ends at once, and the server hears of it later', async () => {
  const { client, signIn, signOut, userId, storage, users } = open()
  await signIn(MOBILE, 'farm1234')
  client.subscribe('userData', [])
  // Copied while still signed in, to try it again once the sign-out has reached the server.
  const token = storage.get('loginToken')!
  // Cut before signing out, so the sign-out cannot be reported yet and has to be remembered in
  // storage.
  client.stop()
  await signOut()
  expect([userId.value, users.find()]).toEqual([undefined, []])
  client.connect()
  // Trying the token earlier would prove nothing, as the server may not have heard of the
  // sign-out.
  await vi.waitFor(() => expect(storage.get('loginTokensToRevoke')).toBe(''))
  expect(userId.value).toBeUndefined()
  // A fresh device that holds nothing but the old token: resuming must end without a user.
  const thief = open(new Map([['loginToken', token]]))
  await vi.waitFor(() => expect(thief.resuming.value).toBe(false))
  expect(thief.userId.value).toBeUndefined()
})

test('a server that never confirms a sign-out holds up neither the one who leaves nor the next', async () => {
  const { signIn, signOut, userId, storage } = open(undefined, 'hang=logout')
  await signIn(MOBILE, 'farm1234')
  // Has to resolve although the confirmation never comes, or the test would stop here.
  await signOut()
  expect(userId.value).toBeUndefined()
  await signIn('9000000003', 'farm1234')
  expect(userId.value).toBe('user-9000000003')
  // The unconfirmed token stays on record even after someone else has signed in.
  expect(storage.get('loginTokensToRevoke')).not.toBe('')
})

test('a busy server does not cost the sign-in', async () => {
  const { signIn, storage } = open()
  await signIn(MOBILE, 'farm1234')
  const busy = open(storage, 'refuse=login')
  // Three pauses of 20 ms fit into this wait. A refusal because of load must leave the token and
  // the resuming state as they are.
  await new Promise((resolve) => setTimeout(resolve, 60))
  expect(busy.resuming.value).toBe(true)
  expect(busy.loginToken()).toBeDefined()
})

test('a new number gets an account with its code only, and a forgotten password can be set anew', async () => {
  const { client, signIn, signOut, userId, users } = open()
  const call = (method: string, ...args: unknown[]) => client.call(method, args)
  const account = {
    username: '8123456789',
    password: ' My farm 1 ',
    countryCode: '+91',
    profile: { name: '', lang: 'mr' },
  }
  expect(await call('doesUserExist', account.username, '+91', 'en')).toBe(false)
  // Refused because the code has not been entered yet, although the number is free.
  await expect(call('registerNewAccount', account)).rejects.toMatchObject({ error: 403 })
  expect(await call('validateMobileNumber', account.username, '+91', '000000')).toBe(false)
  expect(await call('validateMobileNumber', account.username, '+91', '123456')).toBe(true)
  // The code was confirmed by the other client, so this one may not register the number.
  const stranger = open().client
  await expect(stranger.call('registerNewAccount', [account])).rejects.toMatchObject({ error: 403 })
  // The confirmation has to outlast a restart of the client that gave it.
  client.restart()
  // The extra role comes from the client and must not reach the record, as the check after the
  // sign-in shows.
  await call('registerNewAccount', { ...account, roles: ['SUPER_ADMIN'] })
  await signIn(account.username, account.password)
  client.subscribe('userData', [])
  await vi.waitFor(() => expect(users.findOne(userId.value)?.profile?.lang).toBe('mr'))
  expect(users.findOne(userId.value)?.roles).not.toContain('SUPER_ADMIN')
  await signOut()

  // With the last argument the answer for a known number is a record with its id, which the reset
  // needs.
  const found = (await call('doesUserExist', account.username, '+91', 'en', true)) as { _id: string }
  const other = `user-${MOBILE}`
  // The code belongs to the number that asked for it and opens no other account.
  await expect(call('resetPasswordWithTokenValidation', '123456', other, 'x')).rejects.toMatchObject({ error: 403 })
  expect(await call('isOtpValidForgotPassword', account.username, '123456')).toBe(true)
  await call('resetPasswordWithTokenValidation', '123456', found._id, 'New farm 1')
  // A code works for one reset only: the second try with the same one fails.
  await expect(call('resetPasswordWithTokenValidation', '123456', found._id, 'x')).rejects.toBeDefined()
  await signIn(account.username, 'New farm 1')
})

test('an independent client sees the same: accounts, live documents that several publications share, errors', async () => {
  // A separate DDP library checks the protocol itself, without the app's own client on the other
  // end.
  const client = new SimpleDDP({ endpoint: `ws://localhost:${port}/websocket`, SocketConstructor: WebSocket })
  ends.push(() => void client.disconnect())
  await client.connect()
  // Both publications feed the collection 'customer', which makes it possible to test shared
  // documents.
  const subscriptions = ['customerData', 'distributorData'].map((name) => client.subscribe(name))
  // Signed out, both must still become ready, or this would wait forever.
  await Promise.all(subscriptions.map((subscription) => subscription.ready()))
  const names = () =>
    client
      .collection('customer')
      .fetch()
      .map(({ name }) => name)
  expect(names()).toEqual([])

  const password = { digest: passwordDigest('farm1234'), algorithm: 'sha-256' }
  // No new subscription follows: the open ones have to deliver by themselves once the user is
  // known.
  await client.call('login', { user: { username: '9000000035' }, password })
  expect(names()).toEqual(['Deccan Agri Supplies'])
  // Changes the table directly on the server side, so the new name can only arrive as a live
  // update.
  world.customers.update('customer-distributor', { name: 'Deccan' })
  await vi.waitFor(() => expect(names()).toEqual(['Deccan']))
  // The document must survive, since `distributorData` still feeds it after `customerData` has
  // stopped.
  await subscriptions[0]!.stop()
  expect(names()).toEqual(['Deccan'])
  await expect(client.call('nothing')).rejects.toMatchObject({ error: 404 })
  // The remaining subscription stays open but loses its document together with the user.
  await client.call('logout')
  expect(names()).toEqual([])
})
