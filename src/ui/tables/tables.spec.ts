// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { sorted, type Column } from './columns'
import DataTable from './DataTable.vue'
import { useTableView } from './view'

interface Plot {
  _id: string
  name: string
  /**
   * A number, a text or missing, since sorting has to cope with each.
   */
  area?: number | string
}
const columns: Column<Plot>[] = [
  { label: 'Name', field: 'name' },
  { label: 'Area', field: 'area', number: true },
]
/**
 * Mixes upper and lower case, an area given as text, a zero and a missing area, so that each rule
 * of the order has a row to show it.
 */
const plots: Plot[] = [
  { _id: 'a', name: 'Plot 10', area: '100' },
  { _id: 'b', name: 'Plot 9', area: 20 },
  { _id: 'c', name: 'plot 1' },
  { _id: 'd', name: 'Hill', area: 0 },
]
const ids = (rows: Plot[]) => rows.map(({ _id }) => _id).join('')

// By name, case is ignored and 1, 9, 10 follow as numbers. By area, the text "100" counts as 100
// and 0 is a value like others; c, which has none, stays last in both directions.
test.each([
  [columns[0]!, false, 'dcba'],
  [columns[1]!, false, 'dbac'],
  [columns[1]!, true, 'abdc'],
])('numbers count as numbers, and what is missing comes last', (column, descending, order) =>
  expect(ids(sorted(plots, column, descending))).toBe(order),
)

const names = (table: { findAll(selector: string): { text(): string }[] }) =>
  table.findAll('tbody th').map((cell) => cell.text())

test('a search looks through all pages, and a removal never leaves an empty one', async () => {
  // The search waits for a timer before it takes effect.
  vi.useFakeTimers()
  const view = useTableView({ size: 3 })
  const table = mount(DataTable<Plot>, { props: { label: 'Plots', columns, rows: plots, view, search: 'Search' } })
  // With three rows to a page, the fourth, Hill, stands alone on the second.
  await table.find('[aria-label="Next page"]').trigger('click')
  expect(names(table)).toEqual(['Hill'])
  // Three rows fill one page, so the table has to go back from the second.
  await table.setProps({ rows: plots.slice(0, 3) })
  expect(names(table)).toEqual(['Plot 10', 'Plot 9', 'plot 1'])
  // Hill is back but on the second page, while the first is shown. Finding it proves that the
  // search goes beyond the page in sight.
  await table.setProps({ rows: plots })
  await table.find('input').setValue('hill')
  vi.runAllTimers()
  await nextTick()
  expect(names(table)).toEqual(['Hill'])
  // Otherwise the next test would run on the fake clock.
  vi.useRealTimers()
})

test('a row opens by its cells and its name; its box only ticks it', async () => {
  const onOpen = vi.fn()
  const table = mount(DataTable<Plot>, {
    props: { label: 'Plots', columns, rows: plots, selectable: true, onOpen },
    slots: { chosen: `<template #chosen="{ rows }">{{ rows.map((row) => row._id).join('') }}</template>` },
  })
  // Ticks c before a, yet "ac" is expected below: chosen rows come in the order of the table.
  await table.findAll('tbody input')[2]!.setValue(true)
  await table.findAll('tbody input')[0]!.setValue(true)
  // The 0 tells that ticking opened no row.
  expect([table.find('.chosen').text(), onOpen.mock.calls.length]).toEqual(['2 chosenac', 0])
  await table.findAll('tbody td:last-child')[1]!.trigger('click')
  await table.findAll('tbody th button')[3]!.trigger('click')
  expect(onOpen.mock.calls.map(([row]) => row._id)).toEqual(['b', 'd'])
})
