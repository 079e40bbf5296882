/*
 * Takes completePayment() through order, checkout window and confirmation, with the backend and
 * the payment gateway replaced. Each test sets whether the window pays and which confirmations are
 * refused, then looks at the orders made and at the payment left unconfirmed.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { openDialog } from '@/notices'
import { completePayment } from './payment'
import { unconfirmedPayment } from './unconfirmed'

/**
 * vi.mock() is moved above the imports, so what its factory uses has to be hoisted as well.
 */
const mocks = vi.hoisted(() => ({ call: vi.fn() }))
vi.mock('@/backend', async (original) => ({
  ...(await original<object>()),
  call: mocks.call,
  userId: { value: 'asha' },
}))
// Gateway is declared further down; that works because it is read only when loadCheckout() is
// called.
vi.mock('./checkout', async (original) => ({ ...(await original<object>()), loadCheckout: async () => Gateway }))

/** Closes after a payment, as the real one does, or closes unpaid. */
class Gateway {
  static pays = true
  static orders: string[] = []

  constructor(
    private options: { order_id: string; amount: number; handler(p: object): void; modal: { ondismiss(): void } },
  ) {}

  open() {
    const { order_id, handler, modal } = this.options
    Gateway.orders.push(order_id)
    if (Gateway.pays) handler({ razorpay_payment_id: `paid ${order_id}`, razorpay_order_id: order_id })
    // Runs after a payment too, so the code under test must not take every dismissal for a
    // failure.
    modal.ondismiss()
  }
}

let verifications: ('ok' | 'refused')[]
let orders: number[]

beforeEach(() => {
  // An unconfirmed payment must not reach the next test, which would then ask about it instead of
  // ordering.
  localStorage.clear()
  Gateway.pays = true
  Gateway.orders = []
  orders = []
  verifications = []
  mocks.call.mockReset().mockImplementation(async (method: string, value: unknown) => {
    // push() returns the new length, so the first order is "order 1" and the second "order 2".
    if (method === 'createOrderForPayment') return { id: `order ${orders.push(value as number)}` }
    // Any other call counts as a confirmation and uses up one entry; an empty list means it
    // succeeds.
    if (verifications.shift() === 'refused') throw new Error('refused')
  })
})

it('orders whole paise, and takes the closing window after a payment for no failure', async () => {
  const { payment } = await completePayment(19.99)
  // 19.99 * 100 is 1998.9999999999998 in floating point, so the amount has to be rounded.
  expect(orders).toEqual([1999])
  expect(payment).toMatchObject({ razorpay_payment_id: 'paid order 1', amount: 1999 })
  expect(openDialog.value).toBeUndefined()
})

it('fails without a payment when the window is closed', async () => {
  Gateway.pays = false
  await expect(completePayment(100)).rejects.toEqual({ reason: 'modal closed by user' })
  expect(unconfirmedPayment()).toBeUndefined()
})

it('asks again about a payment that was not confirmed, before anybody pays twice', async () => {
  // Only the first confirmation fails. The second completePayment() confirms the payment it finds
  // waiting and opens no window, hence the single order.
  verifications = ['refused']
  await expect(completePayment(100)).rejects.toThrow('refused')
  expect(unconfirmedPayment()?.payment.amount).toBe(10000)
  expect(openDialog.value).toBeUndefined()

  const { payment } = await completePayment(100)
  expect(payment.razorpay_payment_id).toBe('paid order 1')
  expect(Gateway.orders).toEqual(['order 1'])
  expect(unconfirmedPayment()).toBeUndefined()
})

it('makes a new order once the backend has refused a payment twice', async () => {
  // The first refusal ends the first call, the second meets the repeated question. Only then is
  // "order 2" made, and its confirmation finds the list empty and passes.
  verifications = ['refused', 'refused']
  await expect(completePayment(100)).rejects.toThrow('refused')
  const { payment } = await completePayment(100)
  expect(payment.razorpay_payment_id).toBe('paid order 2')
})
