import { onScopeDispose, reactive } from 'vue'
import { call, needed, RemoteError, userId } from '@/backend'
import { amountOf, now } from '@/format'
import { LIMITS, within } from '@/limits'
import { createToast, setLoaderActive, showError } from '@/notices'
import { sessionValue } from '@/session'
import { t } from '@/texts'
import type { GatewayPayment } from './backend'
import { loadCheckout, openCheckout } from './checkout'
import { forget, idOf, keep, keptPayments } from './kept'
import { after, isSettled, type News, type Stage } from './life'

/** A top-up of the credit. */
export interface Payment {
  /** In rupees. */
  amount: number
  /** When it was paid; until then, when it was ordered. */
  at: Date
  stage: Stage
  /** The credit before it. */
  creditBefore: number
  /** What the gateway has signed, with the amount in paise: the backend confirms it. */
  proof?: GatewayPayment & { amount: number }
}

/** Those of this visit for which money has left, and those left over from earlier ones. */
export const payments = sessionValue<Payment[]>([])

const REMEMBERED_FOR = 90 * 24 * 60 * 60_000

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

function tell({ stage, amount }: Payment) {
  const text = toasts[stage]
  if (text) createToast('payment', t(text, { amount: amountOf(amount) }), stage === 'confirmed' ? 'success' : 'error')
}

function learn(payment: Payment, news: News): boolean {
  const stage = after(payment.stage, news)
  if (!stage) return false
  payment.stage = stage
  if (isSettled(stage)) forget(payment)
  if (!pagesShown) tell(payment)
  return true
}

const hasLeft = (error: unknown) => error instanceof RemoteError && error.silent

/** Orders a payment and lets the user pay it at the gateway, unless they have left the page meanwhile. */
export function pay(amount: number, creditBefore: number, isWanted = () => true): Payment {
  const paise = Math.round(amount * 100)
  const payment: Payment = reactive({ amount: paise / 100, creditBefore, at: now(), stage: 'ordered' })
  const by = userId.value

  function paid(proof: GatewayPayment) {
    if (!learn(payment, 'paid')) return
    Object.assign(payment, { at: now(), proof: { ...proof, amount: paise } })
    keep(payment, by)
    if (by !== userId.value) return
    payments.value = [...payments.value, payment]
    void confirm(payment)
  }

  async function order() {
    setLoaderActive(true)
    try {
      const ready = Promise.all([loadCheckout(), needed(call('createOrderForPayment', paise))])
      // Nobody is asked to pay long after they wanted to.
      const [Checkout, { id }] = await within(LIMITS.order, ready)
      if (isWanted()) openCheckout(Checkout, { id, paise, paid, left: () => learn(payment, 'left') })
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

/** Asks about all that is still open, from earlier visits, too. What has been settled was told before. */
export function confirmLeftOver() {
  const open = payments.value.filter(({ stage }) => !isSettled(stage))
  const known = new Set(open.map(idOf))
  payments.value = [...open, ...keptPayments().filter((payment) => !known.has(idOf(payment)))]
  payments.value.forEach(confirm)
}
