/*
 * Builds the pest models with the clock a day ahead of the modules' loading.
 */
import { expect, test, vi } from 'vitest'
import { DAY, pestModels } from '..'

test('whoever looks at the models first may do so long after the last file was sent', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + DAY })
  expect(pestModels.all().length).toBeGreaterThan(20)
  vi.useRealTimers()
})
