/*
 * Runs the chain of choices against a backend whose answers the test gives by hand. It can so
 * answer late, fail or hold back a call, and see what each level shows in the meantime.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { effectScope, nextTick } from 'vue'
import { useSource } from './useSource'

/**
 * Open calls, oldest first. The test takes them out as it settles them, so an empty list at the
 * end proves that nothing more was asked.
 */
const asked: { method: string; about: unknown; answer: (value: unknown) => void; fail: (error: unknown) => void }[] = []
vi.mock('@/backend', () => ({
  call: (method: string, about: unknown) =>
    new Promise((answer, fail) => void asked.push({ method, about, answer, fail })),
}))

/**
 * Flushing lets the answer reach its level and the level below send its own call, which the
 * following `next` then settles.
 */
const next = async (value: unknown) => {
  asked.shift()!.answer(value)
  await flushPromises()
}
const variety = (identifier: string) => ({ _id: identifier, identifier, variety: identifier })

it('empties all below a choice at once, drops what comes late and goes on where it failed', async () => {
  const source = effectScope().run(() => useSource('grape', 'age'))!
  const values = () => source.levels.map(({ value }) => value)
  await next([variety('sonaka'), variety('thompson')])
  await next([{ _id: 'spring', name: 'Spring' }])
  await next({ ages: [{ _id: 'young', range: { min: 0, max: 3 } }] })
  expect(values()).toEqual(['sonaka', 'spring', 'young'])

  const [first, second] = source.levels
  first!.value = 'thompson'
  await nextTick()
  expect(values()).toEqual(['thompson', '', ''])
  expect(source.isComplete()).toBe(false)
  // The call for the seasons of thompson, held back until the choice has returned to sonaka; its
  // autumn must not show up.
  const late = asked.shift()!
  first!.value = 'sonaka'
  await nextTick()
  late.answer([{ _id: 'autumn', name: 'Autumn' }])
  await flushPromises()
  expect(values()).toEqual(['sonaka', '', ''])

  // This one is the call for the seasons of sonaka, sent after the switch back.
  asked.shift()!.fail(undefined)
  await flushPromises()
  expect(second!.state.error).toBeTruthy()
  void second!.state.reload()
  expect(asked[0]).toMatchObject({ method: 'getCropSeasons', about: { varietyIdentifier: 'sonaka' } })
  // With no seasons there is nothing to ask ages for, so no further call follows.
  await next([])
  expect([values(), asked]).toEqual([['sonaka', '', ''], []])
})
