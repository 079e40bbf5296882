/*
 * Feeds the credit history of the caller's own customer, or of another one that the caller names
 * and may see.
 */
import type { BillingPublications } from '../../src/features/growers/billing/backend'
import { countOf } from '../protocol/countOf'
import type { Feeds } from '../protocol/publication'
import { listedCustomer, transactions, creditHistory } from '../world'

export const billing: Feeds<BillingPublications> = {
  transactionHistoryOfCustomer(customerId, limit) {
    const documents = () => {
      const own = this.signedIn().customer
      // An empty id or the caller's own skips both checks; for another customer they must pass
      // before the history is read.
      if (customerId && customerId !== own) {
        this.need('VIEW_CUSTOMER_BILLING')
        listedCustomer(this, customerId)
      }
      const count = countOf(limit)
      return creditHistory(customerId || own, this.may('ADD_CUSTOMER_BILLING')).slice(0, count)
    }
    return [{ collection: 'transactionHistory', tables: [transactions], documents }]
  },
}
