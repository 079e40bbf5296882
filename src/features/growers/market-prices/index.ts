export { commodityName } from './prices'
