import { call, needed, RemoteError } from '@/backend'
import { closeDialog, openDialog, setLoaderActive, showDialog, showError } from '@/notices'
import { loadCheckout, pay } from './checkout'
import PaymentWait from './PaymentWait.vue'
import { forgetUnconfirmed, keepUnconfirmed, unconfirmedPayment, type Payment } from './unconfirmed'

const hasLeft = (error: unknown) => error instanceof RemoteError && !!error.silent

async function confirmPayment(paid: Payment): Promise<Payment> {
  showDialog(PaymentWait)
  const wait = openDialog.value
  try {
    await call('verifyPayment', paid.payment)
    forgetUnconfirmed()
    return paid
  } finally {
    if (openDialog.value === wait) closeDialog()
  }
}

/** The backend has the last word on a payment that it didn't confirm before: after a second refusal it is over. */
async function confirmLeftOver(amount: number): Promise<Payment | undefined> {
  const left = unconfirmedPayment()
  if (!left) return undefined
  try {
    await confirmPayment(left)
    return left.payment.amount === amount ? left : undefined
  } catch (error) {
    if (hasLeft(error)) throw error
    forgetUnconfirmed()
    return undefined
  }
}

const ORDER_WITHIN = 30_000

/** Nobody is asked to pay long after they wanted to. */
const tooLate = () =>
  new Promise<never>((_, reject) =>
    setTimeout(reject, ORDER_WITHIN, new RemoteError('too-late', 'payment_not_available')),
  )

async function prepare(amount: number) {
  setLoaderActive(true)
  try {
    const prepared = Promise.all([loadCheckout(), needed(call('createOrderForPayment', amount))])
    const [gateway, order] = await Promise.race([prepared, tooLate()])
    return { gateway, order }
  } catch (error) {
    showError(error)
    throw error
  } finally {
    setLoaderActive(false)
  }
}

/**
 * Runs one payment of an amount in rupees, from the order to the backend's word that it arrived. Rejects when it
 * didn't come to that. `unconfirmedPayment` then tells whether money was paid all the same.
 */
export async function completePayment(rupees: number): Promise<Payment> {
  const amount = Math.round(rupees * 100)
  const before = await confirmLeftOver(amount)
  if (before) return before
  const { gateway, order } = await prepare(amount)
  const paid = { order, payment: { ...(await pay(gateway, order, amount)), amount } }
  keepUnconfirmed(paid)
  return confirmPayment(paid)
}
