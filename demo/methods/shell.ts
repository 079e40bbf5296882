/*
 * Answers the app's housekeeping calls and takes payments. A payment needs two calls:
 * createOrderForPayment records an order for the caller's customer and returns its id, then
 * verifyPayment finds the order through paidOrder and credits that customer. Phone registrations
 * are held in a map in memory, by device, and are gone after a restart.
 */
import type { AppMethods } from '../../src/app/backend'
import type { AccountMethods } from '../../src/features/account/backend'
import type { PhoneMethods } from '../../src/phone/backend'
import type { SurveyMethods } from '../../src/session/survey'
import { createOrder, paidOrder } from '../checkout/gateway'
import { limit } from '../protocol/limits'
import { cropOf, ownPlots, world } from '../world'
import type { Handlers } from './handlers'

/** Registration ids of phones, by device. */
const phones = new Map<string, { user: string; registration: string; platform: string }>()
/**
 * The largest single order, equal to 1,000,000 rupees.
 */
const MOST_PAISE = 100_000_000

export const shell: Handlers<AppMethods & AccountMethods & PhoneMethods & SurveyMethods> = {
  trackAppPage() {
    limit(`pages over ${this.line.id}`, 600, 5)
  },

  getCustomerMetricsForAnalytics(billingPlan) {
    const crops = new Set(ownPlots(this.signedIn()).flatMap((plot) => cropOf(plot)?.crop ?? []))
    return {
      billingPlan: billingPlan ?? '',
      crops: [...crops].join(', '),
      emailNotification: 'Yes',
      pushNotification: 'Yes',
      smsNotification: 'No',
    }
  },

  isNpsSurveyDue() {
    this.signedIn()
    return undefined
  },

  auditChangePassword() {
    this.signedIn()
  },

  createOrderForPayment(amount) {
    const { customer } = this.signedIn()
    // Number.isInteger also refuses NaN, fractions and numeric strings, so an order has a whole
    // number of paise.
    if (!customer || !Number.isInteger(amount) || amount <= 0 || amount > MOST_PAISE) {
      return this.fail(400, 'This amount cannot be paid')
    }
    return { id: createOrder(amount, customer).id }
  },

  /** The amount counts as ordered, whatever the client says; a payment is credited once. */
  verifyPayment(payment) {
    this.signedIn()
    const order = paidOrder(payment) ?? this.fail(403, 'The payment could not be verified')
    const id = payment.razorpay_payment_id
    // A repeated call ends without an error, so a client may send it again. The id is added before
    // the credit, with no await in between, so two calls can't both get past this line.
    if (order.credited.has(id)) return
    order.credited.add(id)
    // The customer comes from the order, not from the caller. Paise become credits by the hundred:
    // an order of 50,000 adds 500.
    world.customers.update(order.customer, (customer) => {
      customer.credits = (customer.credits ?? 0) + order.amount / 100
    })
  },

  saveFCMToken(registration, device, platform) {
    phones.set(device, { user: this.signedIn()._id, registration, platform })
  },

  expireFCMTokenManually(device) {
    if (phones.get(device)?.user === this.signedIn()._id) phones.delete(device)
  },

  updateNotificationOpenStatus() {
    this.signedIn()
  },

  updateNotificationOpenStatusForGeneralNotifications() {
    this.signedIn()
  },

  getInAppUpdateConfig: () => ({ flexibleUpdateStalenessDays: 2, immediateUpdateStalenessDays: 14 }),
}
