// What other areas share of the credits.
export type { TransactionRecord } from './backend'
export { closeMoney, dueLines } from './dues/dues'
export { changedBy } from './history/changedBy'
export { withBalances, type WithBalances } from './history/balances'
