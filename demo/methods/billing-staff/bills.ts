import type { BillingStaffMethods, BillRecord } from '../../../src/features/staff/billing-staff/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { ago, billingPlans, DAY, world } from '../../world'
import type { Handlers } from '../handlers'

const MOST = 5000

/** What was paid in the last months, newest first: some in cash, and some by customers who have gone since. */
let held: BillRecord[] | undefined
const bills = () =>
  (held ??= Array.from({ length: 190 }, (_, number): BillRecord => {
    const payers = world.customers.find(({ type }) => type === 'PAID')
    const customer = payers[(number * 13) % payers.length]!
    const { name, billingName, billingAddress, billingState, billingPlan = 'STANDARD' } = customer
    const paidOnline = number % 4 !== 3
    const code = (8_400_213 - number * 977).toString(36).toUpperCase()
    return {
      createdOn: ago(number * 0.43 * DAY + 60_000),
      credits: [350, 1050, 2100, 899.5, 4200][number % 5]!,
      generateInvoice: number % 3 !== 1,
      ...(number % 17 !== 5 && { customerDetails: { name, billingName, billingAddress, billingState } }),
      ...(paidOnline && { paymentId: `pay_N${code}`, orderId: `order_N${code}` }),
      ...(!paidOnline && { comment: 'Bank transfer' }),
      billingPlan: { name: billingPlans.get(billingPlan)?.name },
    }
  }))

function checkRange(caller: Caller, start: unknown, end: unknown) {
  caller.need('VIEW_BILLING_DASHBOARD')
  if (!(start instanceof Date && end instanceof Date && start <= end)) caller.fail(400, 'Choose a first and a last day')
}

export const billsOfAll: Handlers<BillingStaffMethods> = {
  getBillingDashboard({ startDate, endDate }, limit) {
    checkRange(this, startDate, endDate)
    return bills()
      .filter(({ createdOn }) => createdOn >= startDate && createdOn <= endDate)
      .slice(0, Math.min(MOST, countOf(limit)))
  },

  exportBillingDashboard(startDate, endDate, format) {
    checkRange(this, startDate, endDate)
    if (!['xlsx', 'csv'].includes(format)) this.fail(400, 'There is no such kind of report')
  },
}
