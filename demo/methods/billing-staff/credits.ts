/*
 * Shows staff and growers the billing details and credit history of one customer, and lets staff
 * add or take credits. Both reading handlers find the customer through one check of who may see
 * the bills, while the change demands a stronger right and a customer from the caller's list.
 * Every refusal comes before the balance is touched.
 */
import type { CustomerCreditsMethods } from '../../../src/features/staff/billing-staff/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { billingDetails, changeCredits, listedCustomer, creditHistory, world } from '../../world'
import type { Handlers } from '../handlers'

/** The caller's own customer, or one of their list whose bills they may see. */
function billedCustomer(caller: Caller, id: string | undefined) {
  const own = caller.signedIn().customer
  // Asking for the own customer takes no further right; any other id does, and must pass
  // listedCustomer as well.
  if (id !== own) caller.need('VIEW_CUSTOMER_BILLING')
  return id === own
    ? (world.customers.get(own) ?? caller.fail(404, 'This customer is not open to you'))
    : listedCustomer(caller, id)
}

export const creditsOfCustomers: Handlers<CustomerCreditsMethods> = {
  getCustomerBillingDetails(customerId) {
    return billingDetails(billedCustomer(this, customerId))
  },

  getTransactionHistoryOfCustomer(customerId, limit, skip) {
    const { _id } = billedCustomer(this, customerId)
    // With a skip of 20 and a limit of 500 this gives entries 20 to 119, as one answer holds at
    // most 100.
    const first = countOf(skip)
    return creditHistory(_id, this.may('ADD_CUSTOMER_BILLING')).slice(first, first + Math.min(100, countOf(limit)))
  },

  addRemoveCredits(customerId, credits, comment, invoiced) {
    const user = this.need('ADD_CUSTOMER_BILLING')
    const customer = listedCustomer(this, customerId)
    // Refuses NaN, infinity and numbers sent as text, so that the sum below is an addition of
    // numbers.
    if (!Number.isFinite(credits)) this.fail(400, 'Enter an amount')
    if (!String(comment ?? '').trim()) this.fail(400, 'Enter a comment')
    // The small tolerance forgives rounding: taking 0.1 + 0.2 from a balance of 0.3 leaves about
    // -5.6e-17, which still counts as zero. A negative amount removes credits.
    if ((customer.credits ?? 0) + credits < -1e-6) this.fail(409, 'credits_below_zero')
    const change = { credits, comment: String(comment).trim(), ...(invoiced && { generateInvoice: true }) }
    // The customer id is dropped from the answer; the rest of the new transaction goes back to the
    // caller.
    const { customer: _, ...transaction } = changeCredits(
      customer._id,
      { type: 'CUSTOMER_CREDIT_ADD_REMOVE', ...change },
      user,
    )
    return transaction
  },
}
