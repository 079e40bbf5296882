import { reactive, watch } from 'vue'
import { currentRoute, replaceQuery } from '@/session'
import { useKept } from '../useKept'

/** Which part of a list a table shows, and in which order. */
export interface TableView {
  /** From 1. */
  page: number
  /** Rows on a page; 0 stands for all. */
  size: number
  search: string
  /** Field of the column that orders the rows; without one they keep the order given. */
  sortBy?: string
  descending: boolean
}

interface Start extends Partial<TableView> {
  /** Page and size also stand in the address, as `page` and `size`. */
  inAddress?: boolean
  /** Tells several tables of a page apart. */
  name?: string
}

const countIn = (text: unknown) => (/^\d+$/.test(String(text)) ? Number(text) : undefined)

/** The state of one table, also for who comes back to it. A page whose server does the paging asks anew at a change. */
export function useTableView({ inAddress, name = 'table', ...start }: Start = {}): TableView {
  const view = useKept(name, reactive<TableView>({ page: 1, size: 0, search: '', descending: false, ...start }))
  if (inAddress) {
    const { size, page } = currentRoute()?.query ?? {}
    view.size = countIn(size) ?? view.size
    view.page = countIn(page) || view.page
    watch(
      () => [view.size, view.page],
      ([size, page]) => replaceQuery({ size: String(size), page: String(page) }),
    )
  }
  return view
}
