/*
 * Checks, on a fake clock and a fake document, that a load of the gateway's script that timed out
 * doesn't block the next.
 */
import { expect, it, vi } from 'vitest'
import { settings } from '@/backend'
import { LIMITS } from '@/limits'
import { loadCheckout } from './checkout'

it('fetches the gateway’s script anew when it has neither come nor failed', async () => {
  vi.useFakeTimers()
  const scripts: { onload?(): void; remove(): void }[] = []
  vi.stubGlobal('document', {
    createElement: () => ({ remove() {} }),
    head: { append: (script: (typeof scripts)[0]) => scripts.push(script) },
  })
  vi.stubGlobal('window', { Razorpay: class {} })
  settings.checkoutScript = '/checkout.js'
  // The handler must be attached before the clock runs, or the rejection would count as unhandled.
  const gone = expect(loadCheckout()).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(LIMITS.order)
  await gone

  const next = loadCheckout()
  scripts[1]!.onload!()
  expect(await next).toBe((window as { Razorpay?: unknown }).Razorpay)
  // A count of two shows that this third call appended no script.
  expect([loadCheckout(), scripts.length]).toEqual([next, 2])
  vi.unstubAllGlobals()
  vi.useRealTimers()
})
