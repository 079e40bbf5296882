export { isPhone } from './platform'
export * from './scanner'
