import { deviceStore, userId } from '@/backend'
import { idInContext } from '@/session'
import type { Payment } from './payments'

const KEY = 'unconfirmedPayments'
const device = deviceStore()

type Kept = Pick<Payment, 'amount' | 'creditBefore' | 'customerId' | 'proof'> & { at: string; by?: string }

export const idOf = ({ proof }: Pick<Payment, 'proof'>) => proof?.razorpay_payment_id

function read(): Kept[] {
  try {
    const kept: unknown = JSON.parse(device.getItem(KEY) ?? '[]')
    return Array.isArray(kept) ? kept.filter((each) => each && idOf(each)) : []
  } catch {
    return []
  }
}

const write = (kept: Kept[]) => device.setItem(KEY, JSON.stringify(kept))

/** Outlives the app: nobody pays twice because the phone went dark in between. */
export function keep({ amount, at, creditBefore, customerId, proof }: Payment, by: string | undefined) {
  write([...read(), { amount, at: at.toISOString(), creditBefore, customerId, proof, by }])
}

export const forget = (payment: Payment) => write(read().filter((each) => idOf(each) !== idOf(payment)))

/** What the user has paid for the customer in context without the backend's word that it arrived. */
export const keptPayments = (): Payment[] =>
  read()
    .filter(({ by, customerId = idInContext.value }) => by === userId.value && customerId === idInContext.value)
    .map(({ by: _, ...payment }) => ({ ...payment, at: new Date(payment.at), stage: 'paid', isLeftOver: true }))
