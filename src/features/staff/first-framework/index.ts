export type * from './backend'
export { default as ActivityDialog } from './planner/ActivityDialog.vue'
export { everywhere } from './configurations/configurations'
export { keysAlone, keysOf, setAddress, type PropertyParams } from './property/address'
