// @vitest-environment node
import { afterEach, expect, test, vi } from 'vitest'
import { createAccounts } from './accounts'
import type { Message } from './line'
import { deviceStore, memoryStore } from './storage'
import { reply, startServer, type Peer } from './testLine'

const ends: (() => void)[] = []
// Empties the list while running it, so that the next test has only its own things to end.
afterEach(() => ends.splice(0).forEach((end) => end()))

/**
 * `login` decides about sign-ins only. Subscriptions are ready at once and other methods get a
 * plain reply, so that `signIn` and `signOut` needn't run into their time limits.
 */
async function start(login: (message: Message, peer: Peer) => void, storage = memoryStore()) {
  const server = await startServer((message, peer) => {
    if (message.msg === 'sub') peer.send({ msg: 'ready', subs: [message.id] })
    else if (message.method === 'login') login(message, peer)
    else reply(peer, message)
  })
  const client = server.client()
  const accounts = createAccounts(client, storage)
  // Comes after `createAccounts`, whose `onConnected` hook has to be in place before the first
  // line opens.
  client.connect()
  ends.push(client.stop, server.stop)
  return { server, client, accounts, storage }
}

const stored = () => memoryStore(new Map([['loginToken', 'asha']]))

// Only a refusal removes the token. The other answers make `resume` throw, to be tried again,
// until the fifth try (`MOST_TRIES`) lets the visit go on with the token kept for the next one.
// The empty answer gets there through `asLogin`, which turns it into an error.
test.each([
  ['a plain refusal', { error: { error: 403 } }, null],
  ['too many requests', { error: { error: 'too-many-requests' } }, 'asha'],
  ['a server without the method', { error: { error: 404 } }, 'asha'],
  ['an empty answer', {}, 'asha'],
])('after %s to a stored sign-in the visit goes on signed out', async (_, answer, kept) => {
  const { accounts, storage } = await start(({ id }, peer) => peer.send({ msg: 'result', id, ...answer }), stored())
  await vi.waitFor(() => expect(accounts.resuming.value).toBe(false))
  expect(accounts.userId.value).toBeUndefined()
  expect(storage.getItem('loginToken')).toBe(kept)
})

test('questions follow a stored sign-in at once, but never one that may have become somebody else’s', async () => {
  let answer: (id: string) => void = () => {}
  const { server, client, accounts } = await start((message, peer) => {
    answer = (id) => reply(peer, message, { id })
  }, stored())
  client.subscribe('plots', [])
  // The subscription is out although the sign-in has no answer yet: with no user known,
  // `letFollow` is called before `resume` is done.
  await vi.waitFor(() => expect(server.received).toEqual(['1 connect', '1 method login', '1 sub plots']))
  answer('asha')
  await vi.waitFor(() => expect(accounts.userId.value).toBe('asha'))

  client.restart()
  await vi.waitFor(() => expect(server.received.at(-1)).toBe('2 method login'))
  // Now asha is known and the token might bring another user, so the subscription has to wait. The
  // pause gives a premature one time to show up.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(server.received.at(-1)).toBe('2 method login')
  answer('ravi')
  await vi.waitFor(() => expect(server.received.at(-1)).toBe('2 sub plots'))
  // Three messages on each line: connect, sign-in, subscription.
  expect([accounts.userId.value, server.received.length]).toEqual(['ravi', 6])
})

test('a sign-in that was given up never happens afterwards', async () => {
  let answer = () => {}
  const { accounts, server, storage } = await start((message, peer) => {
    answer = () => reply(peer, message, { id: 'asha', token: 'late' })
  })
  const giveUp = new AbortController()
  const signedIn = accounts.signIn('9000000001', 'farm1234', giveUp.signal)
  await vi.waitFor(() => expect(server.received).toContain('1 method login'))
  giveUp.abort()
  await expect(signedIn).rejects.toMatchObject({ error: 'no-answer' })
  // The call was deleted when it was given up, so this answer finds nothing to settle and its
  // token is not stored. `signIn` also restarts the line, because the server may count the old one
  // as signed in.
  answer()
  await vi.waitFor(() => expect(server.lines()).toBe(2))
  expect(accounts.userId.value).toBeUndefined()
  expect(storage.getItem('loginToken')).toBeNull()
  expect(server.received).not.toContain('2 method login')
})

test('one can sign in and out while the device has no room left', async () => {
  const full = {
    ...stored(),
    setItem() {
      throw new Error('full')
    },
  }
  vi.stubGlobal('localStorage', full)
  const login = (message: Message, peer: Peer) => reply(peer, message, { id: 'ravi', token: 'ravi' })
  const { accounts } = await start(login, deviceStore())
  await accounts.signIn('9000000002', 'farm1234')
  // The new token is readable for this visit although it couldn't be written. The old one must be
  // gone from the device, or the next visit would resume asha.
  expect([accounts.loginToken(), full.getItem('loginToken')]).toEqual(['ravi', null])
  await accounts.signOut()
  expect([accounts.userId.value, accounts.loginToken()]).toEqual([undefined, undefined])
  vi.unstubAllGlobals()
})
