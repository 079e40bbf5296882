/*
 * Answers staff who ask for the payments of a span of days, as bills that carry the customer's
 * details. A request first passes the check of right and dates; then the payments are filtered,
 * cut to the limit and only after that joined to their customers. The customer is looked up at
 * reading time, so a bill shows the name and address of today.
 */
import type { BillingStaffMethods, BillRecord } from '../../../src/features/staff/billing-staff/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { billingPlans, payments, type Transaction, world } from '../../world'
import type { Handlers } from '../handlers'

/**
 * A ceiling on the rows of one answer: whoever asks for 10000 gets 5000 at most.
 */
const MOST = 5000

/** Customers who have gone since leave their payments behind. */
function billOf({ customer: id, ...payment }: Transaction): BillRecord {
  const { createdOn, credits, paymentId, orderId, comment, generateInvoice } = payment
  // Without this row the spread at the end adds nothing, so the bill has neither customerDetails
  // nor billingPlan.
  const customer = world.customers.get(id)
  const { name, billingName, billingAddress, billingState, billingPlan = 'STANDARD' } = customer ?? {}
  return {
    createdOn,
    credits,
    paymentId,
    orderId,
    comment,
    generateInvoice,
    ...(customer && {
      customerDetails: { name, billingName, billingAddress, billingState },
      billingPlan: { name: billingPlans.get(billingPlan)?.name },
    }),
  }
}

function checkRange(caller: Caller, start: unknown, end: unknown) {
  caller.need('VIEW_BILLING_DASHBOARD')
  // An invalid Date fails here too, because its comparison with NaN is false. The same moment for
  // start and end passes.
  if (!(start instanceof Date && end instanceof Date && start <= end)) caller.fail(400, 'Choose a first and a last day')
}

export const billsOfAll: Handlers<BillingStaffMethods> = {
  getBillingDashboard({ startDate, endDate }, limit) {
    checkRange(this, startDate, endDate)
    return payments()
      .filter(({ createdOn }) => createdOn >= startDate && createdOn <= endDate)
      .slice(0, Math.min(MOST, countOf(limit)))
      .map(billOf)
  },

  exportBillingDashboard(startDate, endDate, format) {
    checkRange(this, startDate, endDate)
    if (!['xlsx', 'csv'].includes(format)) this.fail(400, 'There is no such kind of report')
  },
}
