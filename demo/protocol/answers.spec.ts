// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { rememberAnswers } from './answers'

test('an answer is remembered for a day, or until the phone has surely got it', () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const run = vi.fn(async () => {})
  const { once, confirm, confirmed } = rememberAnswers(() => {})
  const call = () => once('grower', 'save', 'a'.repeat(24), run).told(10)
  const runs = (act: () => void) => {
    act()
    call()
    return run.mock.calls.length
  }
  // Each step ends with one more call: two calls run once, 25 hours later it runs again, confirm()
  // merely asks and changes nothing, and only confirmed() forgets the answer, which makes three.
  expect(runs(call)).toBe(1)
  expect(runs(() => vi.setSystemTime(Date.now() + 25 * 3_600_000))).toBe(2)
  expect(runs(confirm)).toBe(2)
  expect(runs(confirmed)).toBe(3)
  vi.useRealTimers()
})
