import { onScopeDispose, reactive } from 'vue'
import { call, needed, RemoteError, userId } from '@/backend'
import { amountOf, minute, now } from '@/format'
import { LIMITS, within } from '@/limits'
import { createToast, setLoaderActive, showError } from '@/notices'
import { idInContext, sessionValue } from '@/session'
import { t } from '@/texts'
import type { GatewayPayment } from './backend'
import { loadCheckout, openCheckout } from './checkout'
import { forget, idOf, keep, keptPayments, without } from './kept'
import { after, isSettled, type News, type Stage } from './life'

/** A top-up of the credit. */
export interface Payment {
  /** In rupees. */
  amount: number
  /** When it was paid; until then, when it was ordered. */
  at: Date
  stage: Stage
  confirmedAt?: Date
  /** For whose credit. Phones have kept some that don't say so. */
  customerId?: string
  /** The least that the credit has held before it was confirmed. */
  creditBefore: number
  /** Paid or begun in an earlier visit, or in another window. */
  isLeftOver?: true
  /** Its id at the gateway, once that has opened. */
  order?: string
  /** What the gateway has signed, with the amount in paise: the backend confirms it. */
  proof?: GatewayPayment & { amount: number }
}

/** Those for the customer in context: of this visit, once the gateway is open, and left over from earlier ones. */
export const payments = sessionValue<Payment[]>([])

const DAY = 24 * 60 * 60_000
const REMEMBERED_FOR = 90 * DAY
const CONFIRMED_WITHIN = 2 * DAY
const BOOKED_WITHIN = 10 * 60_000

/** Nobody should count on it any more: it is for the service's staff to find. */
export const isOverdue = ({ at }: Payment) => +minute.value - +at > CONFIRMED_WITHIN

/** The credit may show a payment a while after it was confirmed, but no longer than this. */
export const isSurelyBooked = ({ confirmedAt }: Payment) =>
  !!confirmedAt && +minute.value - +confirmedAt > BOOKED_WITHIN

/** Whether a credit has grown by the payment. */
export const holds = (credit: number, { creditBefore, amount }: Payment) => credit > creditBefore + amount - 0.01

let pagesShown = 0
/** For a page that shows the payments. Without one, a toast tells what comes of them. */
export function showsPayments() {
  pagesShown++
  onScopeDispose(() => pagesShown--)
}

const toasts: Partial<Record<Stage, string>> = {
  unpaid: 'page_customer_billing_add_balance_transaction_error_heading',
  refused: 'payment_open_toast',
  confirmed: 'payment_confirmed_toast',
}

function tell(payment: Payment, stage = payment.stage) {
  const text = stage === 'refused' && isOverdue(payment) ? 'payment_overdue' : toasts[stage]
  const amount = amountOf(payment.amount)
  if (text) createToast('payment', t(text, { amount }), stage === 'confirmed' ? 'success' : 'error')
}

function learn(payment: Payment, news: News): boolean {
  const stage = after(payment.stage, news)
  if (!stage) return false
  payment.stage = stage
  if (stage === 'confirmed') payment.confirmedAt = now()
  if (isSettled(stage) || stage === 'unpaid') forget(payment)
  if (stage === 'unpaid') payments.value = without(payments.value, payment)
  // What is still open from an earlier visit stands on the billing page: it isn't told anew each time the app opens.
  if (!pagesShown && !(payment.isLeftOver && stage === 'refused')) tell(payment)
  return true
}

const hasLeft = (error: unknown) => error instanceof RemoteError && error.silent

/** Orders a payment and lets the user pay it at the gateway, unless they have left the page meanwhile. */
export function pay(amount: number, creditBefore: number, isWanted = () => true): Payment {
  const paise = Math.round(amount * 100)
  const by = userId.value
  const customerId = idInContext.value
  const payment: Payment = reactive({ amount: paise / 100, creditBefore, customerId, at: now(), stage: 'ordered' })

  function paid(proof: GatewayPayment) {
    if (!learn(payment, 'paid')) return
    Object.assign(payment, { at: now(), proof: { ...proof, amount: paise } })
    keep(payment, by)
    payments.value = without(payments.value, payment)
    if (by !== userId.value) return
    // It is confirmed once its customer is chosen again.
    if (customerId !== idInContext.value) return tell(payment, 'refused')
    payments.value = [...payments.value, payment]
    void confirm(payment)
  }

  async function order() {
    setLoaderActive(true)
    try {
      const ready = Promise.all([loadCheckout(), needed(call('createOrderForPayment', paise))])
      // Nobody is asked to pay long after they wanted to.
      const [Checkout, { id }] = await within(LIMITS.order, ready)
      if (!isWanted()) return
      payment.order = id
      // The phone may end the app while its user pays in another one.
      keep(payment, by)
      payments.value = [...payments.value, payment]
      openCheckout(Checkout, { id, paise, paid, left: () => learn(payment, 'left') })
    } catch (error) {
      if (hasLeft(error) || !isWanted()) return
      learn(payment, 'left')
      showError(error)
    } finally {
      setLoaderActive(false)
    }
  }

  void order()
  return payment
}

/** A no is final only after so long, and only where it is about the payment: not from a busy server. */
function refusal({ at }: Payment, error: unknown): News {
  const saysNo = error instanceof RemoteError && [403, 404].includes(Number(error.error))
  return saysNo && +now() - +at > REMEMBERED_FOR ? 'unknown' : 'refused'
}

/** Asks the backend whether a payment has arrived. Never pays. */
export async function confirm(payment: Payment) {
  if (!learn(payment, 'asked')) return
  const patience = setTimeout(learn, LIMITS.order, payment, 'silence')
  try {
    await call('verifyPayment', payment.proof!)
    learn(payment, 'confirmed')
  } catch (error) {
    if (!hasLeft(error)) learn(payment, refusal(payment, error))
  } finally {
    clearTimeout(patience)
  }
}

/** Whether nobody here knows if it was paid. */
const isBegun = ({ stage, isLeftOver }: Payment) => stage === 'ordered' && !!isLeftOver

/** Nobody need wonder any longer about one that was begun: the credit has grown by it, or nothing came for days. */
export function endBegun(credit: number) {
  for (const payment of payments.value.filter(isBegun))
    if (isOverdue(payment) || holds(credit, payment)) learn(payment, 'left')
}

/** Asks about all that is still open, from earlier visits, too. What has been settled long ago was told before. */
export function confirmLeftOver() {
  const open = payments.value.filter(
    (payment) => !isBegun(payment) && (!isSettled(payment.stage) || (payment.confirmedAt && !isSurelyBooked(payment))),
  )
  const known = new Set(open.map(idOf))
  payments.value = [...open, ...keptPayments().filter((payment) => !known.has(idOf(payment)))]
  payments.value.forEach(confirm)
}
