// What other areas share of the credits.
export type { TransactionRecord } from './backend'
export { withBalances, type WithBalances } from './history/balances'
