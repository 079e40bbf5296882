export * from './backend'
export { useVisit, type Visit, type Device, type Ranges } from './visit'
export type { Asked } from './asked'
