/*
 * Takes `storedNow` through its outcomes on fake timers: `known` after a refusal, the late answer
 * once a dead line is back, `known` again when the line lives but the answer stays away, and a
 * rejection after signing out. The client's status and the stubbed `getHashOfLanguage` together
 * decide whether the line counts as alive.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { RemoteError } from '@/backend'
import { client } from '@/backend/connection'
import { signedOut, unanswered } from '@/errors'
import { answer, later } from '@/testing'
import { storedNow } from './storedNow'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  client.status.value = 'connecting'
})

test('a save waits for the line, but neither for long on one that stands nor for a refusal', async () => {
  expect(await storedNow(Promise.reject(new RemoteError(403, 'No')), 'known')).toBe('known')

  // It has died, but nobody has noticed yet.
  client.status.value = 'connected'
  // Held open, so that the question whether the line lives is still pending when the status drops;
  // its refusal then tells that the line was dead.
  const noticed = later<[]>()
  answer({ getHashOfLanguage: () => noticed.promise })
  const now = later<string>()
  const found = storedNow(now.promise, 'known')
  await vi.advanceTimersByTimeAsync(10_000)
  client.status.value = 'offline'
  noticed.refuse(unanswered())
  await vi.advanceTimersByTimeAsync(600_000)
  client.status.value = 'connected'
  await vi.advanceTimersByTimeAsync(1_000)
  now.give('now')
  expect(await found).toBe('now')

  answer({ getHashOfLanguage: [] })
  const silent = storedNow(new Promise<string>(() => {}), 'known')
  await vi.advanceTimersByTimeAsync(10_000)
  expect(await silent).toBe('known')
})

test('nothing goes out any more for somebody who has signed out', async () => {
  await expect(storedNow(Promise.reject(signedOut()), 'known')).rejects.toThrow('signed-out')
})
