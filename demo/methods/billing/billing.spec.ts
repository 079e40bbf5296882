/*
 * Checks that balances, histories, bills and alerts tell the same story about credits. The tests
 * call the handlers directly as a grower or as staff and compare the answers with the world
 * beneath them. They share that world: what one test credits or switches is still there for the
 * next, so a change that could disturb others is undone at the end of its test.
 */
import { expect, it } from 'vitest'
import type { BillRecord } from '../../../src/features/staff/billing-staff/backend'
import { billing } from '../../publications/billing'
import { as } from '../../testing'
import { serveCheckout } from '../../checkout/gateway'
import { alertsOf, billingDetails, changeCredits, changeDevice, creditHistory, customers } from '../../world'
import { billsOfAll } from '../billing-staff/bills'
import { billingOfCustomer } from './customer'
import { payments } from './payments'

const grower = as('9000000001')
const staff = as('9000000031')

it('adds up to the credits of every customer', () => {
  // This sum is 0.30000000000000004 in floating point, so the totals below are compared to six
  // decimals and not exactly.
  changeCredits('customer-patil', { type: 'CUSTOMER_CREDIT_ADD_REMOVE', credits: 0.1 + 0.2 })
  for (const { _id, credits = 0 } of customers.all()) {
    const sum = creditHistory(_id, false).reduce((total, change) => total + change.credits, 0)
    expect(sum, _id).toBeCloseTo(credits, 6)
  }
})

it('shows growers their own history alone, and not who of the staff changed it', () => {
  const page = billingOfCustomer.getTransactionHistoryOfCurrentCustomer.call(grower, 0)
  expect(page).toHaveLength(10)
  expect(JSON.stringify(page)).not.toMatch(/updatedBy|generateInvoice/)

  // The publication takes another path than the method, yet must give the same page to the same
  // grower.
  const follow = (who: typeof grower, customer?: string) =>
    billing.transactionHistoryOfCustomer.call(who, customer, 10)[0]!.documents()
  expect(follow(grower)).toEqual(page)
  expect(() => follow(grower, 'customer-krishna')).toThrow()
  expect(follow(staff, 'customer-krishna')).not.toHaveLength(0)
})

it('charges only for devices that staff call billable', () => {
  // A function, because the amount due has to be worked out anew after the device changes.
  const due = () => billingDetails(customers.get('customer-patil')!).billingDueInfo.billDue!
  const before = due()
  changeDevice('861234050009062', { isBillable: false })
  expect(due()).toBeLessThan(before)
  // Puts the device back as it was for the tests that follow.
  changeDevice('861234050009062', { isBillable: true })
})

/** What the gateway's checkout gives to the page. */
async function pay(orderId: string) {
  // A minimal response: writeHead returns the object itself so that calls can be chained, and end
  // catches the text that would go to the browser.
  let answer = ''
  const response = { writeHead: () => response, end: (text: string) => (answer = text) }
  await serveCheckout({ method: 'POST' } as never, response as never, `/checkout/pay/${orderId}`)
  return JSON.parse(answer) as Parameters<typeof payments.verifyPayment>[0]
}

it('shows a payment once to whoever paid and to staff, and no alert tells of another', async () => {
  const order = payments.createOrderForPayment.call(grower, 123_450) as { id: string }
  const payment = await pay(order.id)
  // The second call finds the payment id among those credited and returns without a change, so one
  // entry of 1234.5 (123450 paise / 100) is expected.
  for (let time = 0; time < 2; time++) payments.verifyPayment.call(grower, payment)
  expect(creditHistory('customer-patil', false).filter(({ credits }) => credits === 1234.5)).toHaveLength(1)

  // The end is taken after the payment, which therefore lies inside the range.
  const range = { startDate: new Date(0), endDate: new Date() }
  const bills = billsOfAll.getBillingDashboard.call(as('9000000034'), range, 5000) as BillRecord[]
  // The newest payment is expected first, with the customer's name joined to it.
  expect(bills[0]).toMatchObject({ credits: 1234.5, orderId: order.id, customerDetails: { name: 'Patil Vineyards' } })
  expect(bills.filter(({ orderId }) => orderId === order.id)).toHaveLength(1)

  const told = alertsOf(grower.user!).filter(({ type }) => type === 'BILL_PAID')
  expect(told).not.toHaveLength(0)
  for (const { amount, datetime } of told) {
    // Leaves digits and the decimal point, so that '₹1,234.50' becomes 1234.5.
    const credits = Number(amount!.replace(/[^\d.]/g, ''))
    // Amount and time must both match one bill, or the alert would speak of a payment that does
    // not exist.
    expect(bills).toContainEqual(expect.objectContaining({ credits, createdOn: datetime }))
  }
})
