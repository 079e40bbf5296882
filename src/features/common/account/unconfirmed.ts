import { userId } from '@/backend'
import type { GatewayPayment, PaymentOrder } from './backend'

/** A payment that the gateway has taken. */
export interface Payment {
  order: PaymentOrder
  payment: GatewayPayment & { amount: number }
}

const KEY = 'unconfirmedPayment'

/** Outlives the app, so that nobody pays twice because the phone went dark in between. */
export function unconfirmedPayment(): Payment | undefined {
  try {
    const { by, paid } = JSON.parse(localStorage.getItem(KEY) ?? '{}')
    return by && by === userId.value ? paid : undefined
  } catch {
    return undefined
  }
}

export function keepUnconfirmed(paid: Payment) {
  try {
    localStorage.setItem(KEY, JSON.stringify({ by: userId.value, paid }))
  } catch {
    // a device without room keeps it only as long as the verification runs
  }
}

export const forgetUnconfirmed = () => localStorage.removeItem(KEY)
