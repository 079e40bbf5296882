/*
 * Runs a payment through `completePayment`, adds the rupees to the credits in the shared
 * `customerBilling`, and ends in a dialog of success or failure. A failed payment doesn't reject:
 * it is told in the dialog, or passed over in silence when the error is marked silent.
 */
import { RemoteError } from '@/backend'
import { showDialog } from '@/notices'
import { sessionValue } from '@/session'
import { completePayment } from './payment'
import TopUpFailed from './TopUpFailed.vue'
import TopUpSucceeded from './TopUpSucceeded.vue'
import { unconfirmedPayment } from './unconfirmed'

/** What the top-up offers; amounts are in rupees. */
export interface CustomerBilling {
  billingPlan?: { currency?: string }
  credits?: number
  oneMonthBalance?: number
  threeMonthBalance?: number
  sixMonthBalance?: number
  twelveMonthBalance?: number
}

/** Written by the billing page. */
export const customerBilling = sessionValue<CustomerBilling | undefined>(undefined)

/** Adds credit to the account and tells what came of it. */
export async function topUp(amount: number) {
  try {
    const { payment } = await completePayment(amount)
    const billing = customerBilling.value ?? {}
    // `Number` keeps this a sum even if the credits were stored as text: '100' and 500 make 600,
    // not '100500'.
    customerBilling.value = { ...billing, credits: Number(billing.credits ?? 0) + amount }
    showDialog(TopUpSucceeded, { amount, transaction: payment.razorpay_payment_id, at: new Date() })
  } catch (error) {
    if (error instanceof RemoteError && error.silent) return
    // A payment still kept here was taken but not confirmed. Its amount is in hundredths, so 50000
    // is shown as 500 rupees.
    const paid = unconfirmedPayment()
    showDialog(TopUpFailed, { amount: paid ? paid.payment.amount / 100 : amount, at: new Date(), paid: !!paid })
  }
}
