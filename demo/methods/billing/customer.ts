import type { CustomerBillingMethods } from '../../../src/features/billing/backend'
import { creditHistory } from '../../world'
import type { Handlers } from '../handlers'

const PAGE = 10

export const billingOfCustomer: Handlers<CustomerBillingMethods> = {
  getTransactionHistoryOfCurrentCustomer(page) {
    const { customer } = this.signedIn()
    const first = PAGE * Math.max(0, Math.trunc(Number(page) || 0))
    return creditHistory(customer, this.may('ADD_CUSTOMER_BILLING')).slice(first, first + PAGE)
  },
}
