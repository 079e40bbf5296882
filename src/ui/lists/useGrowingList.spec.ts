/*
 * Follows one growing list through its life with a stubbed `subscribe`. Each subscription is
 * recorded in `asked`, and the test plays the backend by setting its `ready` or `error`, while
 * `stored` stands for the local records. A tick after each change lets the watchers run before the
 * list is looked at.
 */
import { effectScope, nextTick, ref, type Ref } from 'vue'
import { beforeEach, expect, it, vi } from 'vitest'
import { useGrowingList } from './useGrowingList'

interface Asked {
  params: unknown[]
  ready: Ref<boolean>
  error: Ref<unknown>
}
/**
 * Hoisted, because the mock factory below runs before the ordinary statements of the module.
 */
const asked = vi.hoisted(() => [] as Asked[])
vi.mock('@/backend', () => ({
  connectAnew: vi.fn(),
  subscribe(_name: string, ...params: unknown[]) {
    const made = { params, ready: ref(false), error: ref() }
    asked.push(made)
    return made
  },
}))

// Emptied in place: the mock goes on pushing into this same array.
beforeEach(() => void (asked.length = 0))

it('keeps what it shows while more is asked for, starts anew for another search, and asks again after a refusal', async () => {
  const stored = ref(Array.from({ length: 10 }, (_, n) => n))
  const search = ref('')
  const list = effectScope().run(() =>
    useGrowingList(
      'userData',
      (limit) => [search.value, limit] as never,
      () => stored.value,
    ),
  )!
  const shown = () => [list.items.value.length, list.state.loading, list.hasMore.value]
  expect(shown()).toEqual([0, true, true])
  asked[0]!.ready.value = true
  await nextTick()
  expect(shown()).toEqual([10, false, true])

  // Two calls in a row raise the limit once, from 10 to 20, as the parameters at the end show.
  list.loadMore()
  list.loadMore()
  await nextTick()
  expect(shown()).toEqual([10, true, true])
  // Records arrive before the subscription is ready, and the list stays at ten until then.
  // Afterwards 12 of at most 20 mean that no more is to come.
  stored.value = [...stored.value, 10, 11]
  await nextTick()
  expect(list.items.value).toHaveLength(10)
  asked[1]!.ready.value = true
  await nextTick()
  expect(shown()).toEqual([12, false, false])

  search.value = 'pump'
  await nextTick()
  expect(shown()).toEqual([0, true, true])
  asked[2]!.error.value = { reason: 'Busy' }
  await nextTick()
  expect([list.state.error, list.state.loading]).toEqual([{ reason: 'Busy' }, false])
  await list.state.reload()
  await nextTick()
  expect(list.state.error).toBeUndefined()
  expect(asked.map(({ params }) => params)).toEqual([
    ['', 10],
    ['', 20],
    ['pump', 10],
    ['pump', 10],
  ])
})
