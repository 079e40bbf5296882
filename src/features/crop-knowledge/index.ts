export type * from './backend'
export { keysOf, propertyAddress, type PropertyParams } from './property/address'
