// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { connectionStatus } from '@/backend'
import { keepTime } from '@/format/now'
import { followTrueTime } from '@/phone/trueTime'
import { reloadPage } from '@/session'
import { renewWithTheDay } from './newDay'

vi.mock('@/session', () => {
  // One object for every call: `renewWithTheDay` compares the area by identity after its waits,
  // and a fresh one each time would count as another page, so nothing would be reloaded.
  const plots = { meta: { area: { ofToday: true } } }
  return { currentRoute: () => plots, reloadPage: vi.fn() }
})

const HOUR = 60 * 60_000
const host = { isReached: true }
vi.stubGlobal('fetch', async () => {
  if (!host.isReached) throw new TypeError('Failed to fetch')
  return new Response(null, { headers: { date: new Date().toUTCString() } })
})

test('in a morning on a dead line the page stays, and starts afresh once when a host answers again', async () => {
  vi.useFakeTimers({ now: new Date(2026, 4, 14, 21) })
  // Stays the same throughout, so only an answer from a host can let the reload through.
  connectionStatus.value = 'connected'
  keepTime()
  followTrueTime()
  renewWithTheDay()

  host.isReached = false
  // Setting the clock fires no timers, the hour after it does. From 21:00 the first round ends at
  // 7:00 the next day, the second at noon.
  for (const hours of [9, 4]) {
    vi.setSystemTime(Date.now() + hours * HOUR)
    await vi.advanceTimersByTimeAsync(HOUR)
  }
  expect(reloadPage).not.toHaveBeenCalled()

  host.isReached = true
  await vi.advanceTimersByTimeAsync(60_000)
  expect(reloadPage).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
