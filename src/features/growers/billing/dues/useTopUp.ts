import { onScopeDispose, ref, shallowRef } from 'vue'
import { RemoteError } from '@/backend'
import { completePayment, unconfirmedPayment } from '@/features/common/account'
import { createToast } from '@/notices'
import { t } from '@/texts'

/** How a top-up ended. The money may have left although nobody has confirmed it yet. */
export interface Attempt {
  outcome: 'success' | 'failure' | 'unconfirmed'
  amount: number
  at: Date
  transaction?: string
}

/**
 * Adds credit, one payment at a time. `paid` is told the amount, or nothing where an older payment was settled as well:
 * then only the backend knows the balance.
 */
export function useTopUp(paid: (amount?: number) => unknown) {
  const paying = ref(false)
  const attempt = shallowRef<Attempt>()
  const showsOutcome = ref(false)
  let isOpen = true
  onScopeDispose(() => (isOpen = false))

  function tell(ended: Omit<Attempt, 'at'>) {
    attempt.value = { ...ended, at: new Date() }
    showsOutcome.value = true
    if (isOpen) return
    if (ended.outcome === 'success') createToast('success', t('page_add_credits_trasaction_successful'), 'success')
    else createToast('error', t(headings[ended.outcome]), 'error')
  }

  async function pay(amount: number) {
    if (paying.value) return
    paying.value = true
    showsOutcome.value = false
    const wasUnconfirmed = !!unconfirmedPayment()
    try {
      const { payment } = await completePayment(amount)
      paid(wasUnconfirmed ? undefined : amount)
      tell({ outcome: 'success', amount, transaction: payment.razorpay_payment_id })
    } catch (error) {
      if (error instanceof RemoteError && error.silent) return
      const left = unconfirmedPayment()
      tell(left ? { outcome: 'unconfirmed', amount: left.payment.amount / 100 } : { outcome: 'failure', amount })
    } finally {
      paying.value = false
    }
  }

  return { paying, attempt, showsOutcome, pay }
}

export const headings = {
  success: 'page_customer_billing_add_balance_transaction_success_heading',
  failure: 'page_customer_billing_add_balance_transaction_error_heading',
  unconfirmed: 'page_add_credits_not_confirmed',
}
