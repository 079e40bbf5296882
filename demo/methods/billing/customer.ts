/*
 * Gives signed-in callers the credit history of their own customer in pages of ten. The customer
 * comes from the session and the client sends just a page number, counted from zero: page 2 starts
 * at entry 20.
 */
import type { CustomerBillingMethods } from '../../../src/features/growers/billing/backend'
import { countOf } from '../../protocol/countOf'
import { creditHistory } from '../../world'
import type { Handlers } from '../handlers'

const PAGE = 10

export const billingOfCustomer: Handlers<CustomerBillingMethods> = {
  getTransactionHistoryOfCurrentCustomer(page) {
    const { customer } = this.signedIn()
    const first = PAGE * countOf(page)
    return creditHistory(customer, this.may('ADD_CUSTOMER_BILLING')).slice(first, first + PAGE)
  },
}
