export type * from './backend'
export { default as ActivityDialog } from './planner/ActivityDialog.vue'
export { keysOf, propertyAddress, type PropertyParams } from './property/address'
