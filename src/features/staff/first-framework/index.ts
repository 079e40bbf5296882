export type * from './backend'
export { default as ActivityDialog } from './planner/ActivityDialog.vue'
