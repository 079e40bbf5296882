import { computed, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { call, needed } from '@/backend'
import { minute, today } from '@/format'
import { setLoaderActive } from '@/notices'
import { customer } from '@/session'
import { useLoad } from '@/ui/useLoad'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import { followKept } from './kept'
import {
  confirm,
  confirmLeftOver,
  endBegun,
  holds,
  isOverdue,
  isSurelyBooked,
  pay,
  payments,
  showsPayments,
  type Payment,
} from './payments'

/**
 * The customer's credit, with the payments that are on their way into it. What earlier visits have left open is asked
 * about now; the backend has the last word on the credit, each time one is confirmed.
 */
export function useCredit() {
  const {
    data: details,
    state,
    reload,
    renew,
  } = useLoad(() => needed(call('getCustomerBillingDetailsProfile')), [() => customer.value?._id, today])
  const credits = computed(() => details.value?.credits ?? 0)

  const isOpen = whilePageIsOpen()
  onScopeDispose(() => setLoaderActive(false))
  showsPayments()
  confirmLeftOver()
  followKept(confirmLeftOver)
  watch(
    () => payments.value.filter(({ stage }) => stage === 'confirmed').length,
    (count, before) => count > before && void reload(),
  )
  // Another phone may have paid, staff may have corrected it.
  watch(
    () => customer.value?.credits,
    () => void renew(),
  )

  // A bill may come before the payment does.
  watch(
    () => details.value?.credits,
    (credit = Infinity) => {
      for (const payment of payments.value)
        if (!payment.confirmedAt) payment.creditBefore = Math.min(payment.creditBefore, credit)
    },
  )

  /** The backend may book a payment a while after it has confirmed it. Later on, a bill may have taken it again. */
  const hasArrived = (payment: Payment) =>
    isSurelyBooked(payment) || (!!payment.confirmedAt && holds(credits.value, payment))
  /** One from an earlier visit may have come and gone before anybody here heard of it. */
  const isBooked = (payment: Payment) => hasArrived(payment) || (!!payment.confirmedAt && !!payment.isLeftOver)
  const coming = computed(() =>
    payments.value.filter(
      (payment) => !hasArrived(payment) && !isOverdue(payment) && !['ordered', 'unknown'].includes(payment.stage),
    ),
  )
  watch([details, minute, payments], () => details.value && endBegun(credits.value))
  watch(minute, () => coming.value.some(({ stage }) => stage === 'confirmed') && void reload())

  /** Whether it covers the next bill: now, or with what is coming. */
  const outlook = computed(() => {
    const due = details.value?.billingDueInfo?.billDue ?? 0
    if (credits.value >= due) return 'covered'
    const later = coming.value.reduce((sum, { amount }) => sum + amount, credits.value)
    return later >= due ? 'covered-soon' : 'low'
  })

  /** The payment that the sheet tells of. It keeps its words while it closes. */
  const told = shallowRef<Payment>()
  const isTelling = ref(false)

  function tell(payment: Payment) {
    told.value = payment
    isTelling.value = true
  }

  return {
    details,
    state,
    credits,
    outlook,
    isBooked,
    told,
    isTelling: computed(() => isTelling.value && told.value?.stage !== 'ordered'),
    isOrdering: computed(() => told.value?.stage === 'ordered'),
    /** Those that stand on the page. */
    listed: computed(() =>
      payments.value.filter((payment) => payment.stage !== 'unknown' && !(isTelling.value && payment === told.value)),
    ),
    /** Orders a new payment. */
    pay: (amount: number) => tell(pay(amount, credits.value, isOpen)),
    /** Asks about a payment once more. */
    ask(payment: Payment) {
      tell(payment)
      void confirm(payment)
    },
    close() {
      isTelling.value = false
      payments.value = payments.value.filter((payment) => payment !== told.value || !hasArrived(payment))
    },
  }
}

export type Credit = ReturnType<typeof useCredit>
