/*
 * Runs switchTo() against a setting held in a local variable or against reads that never end.
 * Switches share one queue across calls, so the order in which they are started decides the
 * result.
 */
import { expect, it, vi } from 'vitest'
import { switchTo } from './switchTo'

it('ends as the last tap wanted it, whatever another phone has done and however quick the taps were', async () => {
  let isOn = true
  const read = async () => isOn
  const turnRound = async () => {
    await new Promise((resolve) => setTimeout(resolve))
    isOn = !isOn
  }
  await switchTo(true, read, turnRound)
  expect(isOn).toBe(true)
  // The setting is on, so this switch calls the failing turnRound and rejects. The next two still
  // run in turn: off, then on again.
  const refused = switchTo(false, read, () => Promise.reject(new Error('busy')))
  await Promise.all([refused.catch(() => {}), switchTo(false, read, turnRound), switchTo(true, read, turnRound)])
  expect(isOn).toBe(true)
})

it('waits for one that stays without an answer, but not for long', async () => {
  vi.useFakeTimers()
  const turnRound = vi.fn(async () => {})
  void switchTo(true, () => new Promise<boolean>(() => {}), turnRound)
  void switchTo(true, async () => false, turnRound)
  // The second switch doesn't even read the setting until the first is given up, which has to
  // happen between 14 and 16 seconds.
  await vi.advanceTimersByTimeAsync(14_000)
  expect(turnRound).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(2_000)
  expect(turnRound).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
