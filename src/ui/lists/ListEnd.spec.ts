// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { language, setTable } from '@/texts'
import { readSources, wholeTable } from '../../../scripts/texts/merge'
import ListEnd from './ListEnd.vue'
import { usePages } from './usePages'

/** Reports as a busy browser does: several at once, the oldest first. */
class BusyObserver {
  /**
   * Kept as a field that can be exchanged, which `disconnect` relies on.
   */
  constructor(private report: (entries: { isIntersecting: boolean }[]) => void) {}
  /**
   * The outdated entry comes first and the valid one last: whoever reads only the first would take
   * the end of the list for out of sight and stop loading.
   */
  observe = () => queueMicrotask(() => this.report([{ isIntersecting: false }, { isIntersecting: true }]))
  /**
   * A report already queued looks up `report` when it runs, so after this it reaches nobody.
   */
  disconnect = () => (this.report = () => {})
}

test('a list in sight goes on loading while reports are late, and past a page of known entries', async () => {
  vi.stubGlobal('IntersectionObserver', BusyObserver)
  const page = (from: number) => Array.from({ length: 10 }, (_, n) => ({ _id: `${from + n}` }))
  // The second page repeats the first and adds nothing, yet loading must go on. The ids give 10 +
  // 0 + 10 + 3 = 23 entries after four calls, and the short last page ends the list.
  const answers = [page(0), page(0), page(10), page(20).slice(0, 3)]
  const fetchPage = vi.fn(async (number: number) => answers[number])
  const List = defineComponent(() => {
    const pages = usePages(fetchPage)
    return () => [pages.items.value.length, h(ListEnd, { pages, area: null })]
  })
  const list = mount(List)
  await flushPromises()
  expect([list.text(), fetchPage.mock.calls.length]).toEqual(['23', 4])
  vi.unstubAllGlobals()
})

test('more is offered in the language of the reader', async () => {
  // Uses the merged texts of the project, so a missing translation of the button would fail here
  // too.
  setTable('mr', wholeTable(readSources(), 'mr'))
  language.value = 'mr'
  const List = defineComponent(() => {
    const pages = usePages(async (number: number) => Array.from({ length: 10 }, (_, n) => ({ _id: `${number} ${n}` })))
    return () => h(ListEnd, { pages })
  })
  const list = mount(List)
  await flushPromises()
  expect(list.text()).toBe('आणखी दाखवा')
  // The language is shared by the whole module, so it is put back for whatever runs next.
  language.value = ''
})
