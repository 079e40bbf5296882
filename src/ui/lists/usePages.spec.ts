/*
 * Drives `usePages` against a mocked server held in memory and checks which entries it shows and
 * which pages it asks for. Tests open a list outside a component, then read on to its end or step
 * through it page by page. Answers come asynchronously, so promises are flushed before an answer
 * is judged. Where entries are deleted meanwhile, the measure is what the server holds at the end.
 */
import { flushPromises } from '@vue/test-utils'
import { effectScope, nextTick, ref } from 'vue'
import { expect, it, vi } from 'vitest'
import { usePages } from './usePages'

const PAGE = 10

/** A backend whose entries can change between two pages. */
function backend(count: number) {
  let entries = Array.from({ length: count }, (_, index) => ({ _id: `${index}` }))
  return {
    page: vi.fn(async (page: number) => entries.slice(page * PAGE, (page + 1) * PAGE)),
    change: (change: (now: typeof entries) => typeof entries) => (entries = change(entries)),
    ids: () => entries.map(({ _id }) => _id),
  }
}

const open = (fetchPage: (page: number) => Promise<{ _id: string }[]>) => effectScope().run(() => usePages(fetchPage))!

async function loadAll(list: ReturnType<typeof open>) {
  await flushPromises()
  for (let tries = 0; list.hasMore.value && tries < 20; tries++) {
    list.loadMore()
    // Must do nothing, as a page is already on its way.
    list.loadMore()
    await flushPromises()
  }
  return list.items.value.map(({ _id }) => _id)
}

it.each([0, 9, 10, 25])('brings %i entries once each, one page at a time', async (count) => {
  const server = backend(count)
  expect(await loadAll(open(server.page))).toEqual(server.ids())
  // A full page leaves open whether more follow: 10 entries take two calls, the second of which
  // brings none, while 9 take one.
  expect(server.page).toHaveBeenCalledTimes(Math.floor(count / PAGE) + 1)
})

it('leaves no gap where an entry was deleted, also while a page is on its way', async () => {
  const server = backend(35)
  const list = open(server.page)
  const remove = (id: string) => {
    server.change((now) => now.filter(({ _id }) => _id !== id))
    list.remove(id)
  }
  await flushPromises()
  remove('3')
  list.loadMore()
  await flushPromises()
  // Without '3' only 9 entries were covered, so page 0 came again and brought '10'. Now page 1 is
  // on its way when '5' goes: covered becomes 20 - 1 = 19, and page 1 is read once more for '21'.
  list.loadMore()
  remove('5')
  expect((await loadAll(list)).sort()).toEqual(server.ids().sort())
})

it('keeps what it has when a page fails, and asks for the same one again', async () => {
  const server = backend(12)
  const list = open(server.page)
  await flushPromises()
  server.page.mockRejectedValueOnce({ silent: true })
  list.loadMore()
  await flushPromises()
  expect(list.items.value).toHaveLength(10)
  expect(await loadAll(list)).toEqual(server.ids())
  // The failure leaves 10 entries covered, so floor(10 / 10) = 1 is asked for again.
  expect(server.page.mock.calls.map(([page]) => page)).toEqual([0, 1, 1])
})

it('counts, ends and tells entries apart as its server does, and starts anew for another search', async () => {
  const serials = (count: number, from = 0) => Array.from({ length: count }, (_, n) => ({ serial: `${from + n}` }))
  const search = ref('')
  const byCount = vi.fn(async (held: number) => (search.value ? serials(1, 90) : serials(held ? 4 : 9, held)))
  const list = effectScope().run(() =>
    usePages(byCount, { key: ({ serial }) => serial, endsBelow: 9, askBy: 'count', again: [search] }),
  )!
  await flushPromises()
  expect(list.hasMore.value).toBe(true)
  list.loadMore()
  await flushPromises()
  // The first 9 entries reach `endsBelow`, the next 4 don't: 13 in all, and the end.
  expect([list.items.value.length, list.hasMore.value, byCount.mock.calls]).toEqual([13, false, [[0], [9]]])

  search.value = 'pump'
  await nextTick()
  expect(list.items.value).toEqual([])
  await flushPromises()
  expect([list.items.value, byCount.mock.lastCall]).toEqual([serials(1, 90), [0]])
})
