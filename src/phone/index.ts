export { isPhone } from './platform'
