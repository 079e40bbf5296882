/** Spreadsheets of the staff pages, which bring them along. */
export type { FoundCustomer } from './backend'
export type { UploadWords } from './dialog'
export { default as CustomerSearch } from './CustomerSearch.vue'
export { default as NameSearch } from './NameSearch.vue'
export { default as SpreadsheetUpload } from './SpreadsheetUpload.vue'
export * from './useSpreadsheet'
