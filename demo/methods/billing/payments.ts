/*
 * Takes a payment in two steps: an order fixes customer and amount, then a verified payment turns
 * that order into credits. The gateway keeps the order between the calls, together with the ids
 * already credited to it.
 */
import type { PaymentMethods } from '../../../src/features/growers/billing/payments/backend'
import { createOrder, paidOrder } from '../../checkout/gateway'
import { changeCredits } from '../../world'
import type { Handlers } from '../handlers'

const MOST_PAISE = 100_000_000

export const payments: Handlers<PaymentMethods> = {
  createOrderForPayment(amount) {
    const { customer } = this.signedIn()
    // Amounts are whole paise, from 1 up to and including MOST_PAISE, which is 1,000,000 credits.
    if (!customer || !Number.isInteger(amount) || amount <= 0 || amount > MOST_PAISE) {
      return this.fail(400, 'This amount cannot be paid')
    }
    return { id: createOrder(amount, customer).id }
  },

  /** The amount counts as ordered, whatever the client says; a payment is credited once. */
  verifyPayment(payment) {
    const user = this.signedIn()
    const order = paidOrder(payment) ?? this.fail(403, 'The payment could not be verified')
    const id = payment.razorpay_payment_id
    // A repeated confirmation ends here quietly, so a client may send it again without an error or
    // a second credit.
    if (order.credited.has(id)) return
    order.credited.add(id)
    // 123450 paise become 1234.5 credits, for the customer who ordered.
    const paid = { credits: order.amount / 100, paymentId: id, orderId: order.id, generateInvoice: true }
    changeCredits(order.customer, { type: 'CUSTOMER_CREDIT_ADD_REMOVE', ...paid }, user)
  },
}
