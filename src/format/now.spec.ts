// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextTick, watch } from 'vue'
import { clockAhead, keepTime, now, today } from './now'

const HOUR = 60 * 60_000
/**
 * Three hours before midnight: 2.5 hours on it is still the same day, and one more hour crosses
 * over.
 */
const evening = new Date(2026, 4, 14, 21)

beforeEach(() => vi.useFakeTimers({ now: evening }))
// The offset is module state and would leak into the next test.
afterEach(() => {
  clockAhead.value = 0
  vi.useRealTimers()
})

/** The phone sleeps: time passes, and nothing runs. */
const sleep = (hours: number) => vi.setSystemTime(Date.now() + hours * HOUR)

test('a new day is told once, within a minute; so is a long sleep, and no shorter one', async () => {
  keepTime()
  await nextTick()
  const told = vi.fn()
  watch(today, (day) => told(day.getDate()))

  vi.advanceTimersByTime(2.5 * HOUR)
  await nextTick()
  expect(told).not.toHaveBeenCalled()
  vi.advanceTimersByTime(HOUR)
  await nextTick()
  expect(told.mock.calls).toEqual([[15]])

  // Neither sleep changes the date, but 7 hours exceed the two-hour limit, so the 15th is told
  // again; 1 hour doesn't.
  for (const hours of [1, 7]) {
    sleep(hours)
    vi.advanceTimersByTime(60_000)
    await nextTick()
  }
  expect(told.mock.calls).toEqual([[15], [15]])
})

test('a phone that is a day ahead is told the true day', async () => {
  // Brings the module's clock to this evening before anyone listens, so that only the correction
  // below is told.
  keepTime()
  await nextTick()
  const told = vi.fn()
  watch(today, (day) => told(day.getDate()))
  clockAhead.value = 24 * HOUR
  await nextTick()
  expect(told.mock.calls).toEqual([[13]])
  expect(now().getDate()).toBe(13)
})
