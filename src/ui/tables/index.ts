/** Tables of the staff pages, which bring them along. */
export type { Column } from './columns'
export { default as DataTable } from './DataTable.vue'
export { default as Pager } from './Pager.vue'
export { default as StaffPage } from './StaffPage.vue'
export { useTableView, type TableView } from './view'
