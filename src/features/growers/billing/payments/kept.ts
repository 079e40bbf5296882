import { onScopeDispose } from 'vue'
import { deviceStore, userId } from '@/backend'
import { idInContext } from '@/session'
import type { Payment } from './payments'

const KEY = 'unconfirmedPayments'
const device = deviceStore()

type Kept = Pick<Payment, 'amount' | 'creditBefore' | 'customerId' | 'order' | 'proof'> & { at: string; by?: string }

export const idOf = ({ order, proof }: Pick<Payment, 'order' | 'proof'>) => order ?? proof?.razorpay_order_id

function read(): Kept[] {
  try {
    const kept: unknown = JSON.parse(device.getItem(KEY) ?? '[]')
    return Array.isArray(kept) ? kept.filter((each) => each && idOf(each)) : []
  } catch {
    return []
  }
}

const write = (kept: Kept[]) => device.setItem(KEY, JSON.stringify(kept))

/** All but one. */
export const without = <T extends Pick<Payment, 'order' | 'proof'>>(list: T[], payment: Payment) =>
  list.filter((each) => idOf(each) !== idOf(payment))

/** Outlives the app: nobody pays twice because the phone went dark in between. */
export function keep(payment: Payment, by: string | undefined) {
  const { amount, at, creditBefore, customerId, order, proof } = payment
  write([...without(read(), payment), { amount, at: at.toISOString(), creditBefore, customerId, order, proof, by }])
}

export const forget = (payment: Payment) => write(without(read(), payment))

export const hasKept = () => read().length > 0

/** What the user has paid for the customer in context without the backend's word that it arrived, or may have paid. */
export const keptPayments = (): Payment[] =>
  read()
    .filter(({ by, customerId = idInContext.value }) => by === userId.value && customerId === idInContext.value)
    .map(({ by: _, ...payment }) => ({
      ...payment,
      at: new Date(payment.at),
      stage: payment.proof ? 'paid' : 'ordered',
      isLeftOver: true,
    }))

/** Another window of the browser has begun a payment, or learnt more of one. */
export function followKept(changed: () => void) {
  const hear = ({ key }: StorageEvent) => key === KEY && changed()
  globalThis.addEventListener?.('storage', hear)
  onScopeDispose(() => globalThis.removeEventListener?.('storage', hear))
}
