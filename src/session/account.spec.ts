/*
 * Drives the account's state with a backend made of plain refs. The tests set the user's id, the
 * record and the flags of the subscriptions by hand, then look at the verdict, the customer and
 * where newcomers are sent. The followers are started once for all tests, so what they watch is
 * set back before each.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'
import type { User } from '@/backend'
import { accountSettled, choiceOfCustomer, customer, followAccount, idInContext } from './account'
import { setNavigator, type Navigator } from './navigation'
import { leadNewcomers } from './newcomers'

/**
 * Hoisted because vi.mock runs before the imports; for the same reason it fetches vue by itself.
 */
const backend = await vi.hoisted(async () => {
  const { ref, shallowRef } = await import('vue')
  const answer = () => ({ ready: ref(false), current: ref(false), error: ref<unknown>(), stop: () => {} })
  return {
    userId: ref<string>(),
    resuming: ref(false),
    user: shallowRef<unknown>(),
    subscriptions: [] as ReturnType<typeof answer>[],
    // Each answer is kept in the list, so that a test can decide when it becomes ready.
    subscribe() {
      backend.subscriptions.push(answer())
      return backend.subscriptions.at(-1)
    },
  }
})
vi.mock('@/backend', () => ({
  ...backend,
  // Any id finds the same record in whatever collection is asked, so the tests on the customer
  // look only at whether there is one.
  collection: () => ({ findOne: (id?: string) => (id ? backend.user.value : undefined) }),
  connectAnew: () => {},
}))

/**
 * Serves as both push and replace: the tests care where someone is led, not how.
 */
const push = vi.fn()
setNavigator({
  router: {
    currentRoute: ref({ path: '/dashboard', meta: {} }),
    afterEach: () => {},
    resolve: () => ({ matched: [{}], meta: {} }),
    push,
    replace: push,
  },
} as unknown as Navigator)
followAccount()
leadNewcomers()

beforeEach(() => {
  vi.useFakeTimers()
  push.mockClear()
  backend.userId.value = undefined
  // Emptied before the sign-in below, so that answerAll reaches only the subscriptions of the
  // present test.
  backend.subscriptions.length = 0
  backend.user.value = undefined
  backend.userId.value = 'asha'
})
/**
 * Gives a function instead of the verdict, because the verdict may still be open: awaiting it
 * directly would hang. Advancing by 0 ms lets pending promises run without moving the clock.
 */
const settled = async () => {
  let verdict: string | undefined
  void accountSettled().then((value) => (verdict = value))
  await vi.advanceTimersByTimeAsync(0)
  return () => verdict
}
const answerAll = () => backend.subscriptions.forEach(({ ready }) => (ready.value = true))

test('an account that never comes is told after a while, and counts when it comes after all', async () => {
  const verdict = await settled()
  await vi.advanceTimersByTimeAsync(14_000)
  expect(verdict()).toBeUndefined()
  // Together 15 seconds, at which the wait ends as refused.
  await vi.advanceTimersByTimeAsync(1_000)
  expect(verdict()).toBe('refused')
  answerAll()
  // Asked anew: the promise from before has already given its verdict and can't change it.
  expect((await settled())()).toBe('ready')
})

test('a sign-in that is still being tried is no sign-out', async () => {
  backend.userId.value = undefined
  backend.resuming.value = true
  const verdict = await settled()
  expect(verdict()).toBeUndefined()
  backend.resuming.value = false
  await vi.advanceTimersByTimeAsync(0)
  expect(verdict()).toBe('signed-out')
})

test('between two customers there is none, until the account names the one that was chosen', async () => {
  const of = (customer: string) => (backend.user.value = { _id: 'asha', customer })
  of('north')
  answerAll()
  expect([customer.value, (await settled())()]).toEqual([expect.anything(), 'ready'])

  // The first call names the customer, the second one agrees to the choice. From then on the id is
  // the new one, but there is no customer until the record names south too.
  choiceOfCustomer('south')()
  const verdict = await settled()
  expect([idInContext.value, customer.value, verdict()]).toEqual(['south', undefined, undefined])
  of('south')
  await vi.advanceTimersByTimeAsync(0)
  expect([idInContext.value, customer.value, verdict()]).toEqual(['south', expect.anything(), 'ready'])
})

// Both orders of the agreement and the fresh data must end with north, the customer that the
// record names; otherwise the account would wait for south without end.
test.each([
  ['was agreed to', true],
  ['gets its answer from memory', false],
])('a choice that %s before a new line names another customer is waited for no more', async (_, isAgreed) => {
  backend.user.value = { _id: 'asha', customer: 'north' }
  answerAll()
  const agreed = choiceOfCustomer('south')
  if (isAgreed) agreed()
  // The one before was chosen again elsewhere.
  for (const { current } of backend.subscriptions) current.value = true
  if (!isAgreed) agreed()
  expect([idInContext.value, (await settled())()]).toEqual(['north', 'ready'])
})

test('nobody is led to the onboarding by half a record', async () => {
  // Lacks onBoarded while no subscription is ready, so the flag may just not have arrived.
  const half: Partial<User> = { _id: 'asha', profile: { name: 'Asha' } }
  backend.user.value = half
  await vi.advanceTimersByTimeAsync(0)
  expect(push).not.toHaveBeenCalled()

  backend.user.value = { ...half, profile: { name: 'Asha', onBoarded: true } }
  answerAll()
  await vi.advanceTimersByTimeAsync(0)
  expect(push).not.toHaveBeenCalled()

  // The same record, but now all subscriptions have answered: the missing flag is taken at its
  // word.
  backend.user.value = half
  await vi.advanceTimersByTimeAsync(0)
  expect(push).toHaveBeenCalledWith('/get-started')
})
